import { textWidth } from '@/kit/drawing/canvas'

/** The room of one line: its width in px, and the font that fills it. */
interface Line {
  width: number
  font: string
}

/** An emoji counts as one character, however many code points it has. The oldest browsers can't tell that. */
const charactersOf = (text: string) =>
  Intl.Segmenter ? Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment) : [...text]

/** How many of the characters go on the line. The last one is not measured: alone it never starts a line. */
function countFitting(characters: string[], { width, font }: Line): number {
  for (let count = 1; count < characters.length; count++) {
    if (textWidth(characters.slice(0, count).join(''), font) >= width) return count - 1
  }
  return characters.length
}

/** Breaks a text into at most so many lines. Where it needs more, the last one ends in "...". */
export function fitLines(text: string, line: Line, most: number): string[] {
  const characters = charactersOf(text)
  const count = countFitting(characters, line)
  if (count === characters.length) return [text]
  if (most === 1) return [`${characters.slice(0, count - 2).join('')}...`]
  return [characters.slice(0, count).join(''), ...fitLines(characters.slice(count).join(''), line, most - 1)]
}

const LONGEST_REST = 18

/** The two lines of a title. The second is '' for a short title, and is cut by its count of characters. */
export function splitTitle(title: string, line: Line): [string, string] {
  const characters = charactersOf(title)
  const rest = characters.splice(countFitting(characters, line))
  const second = rest.length > LONGEST_REST ? `${rest.slice(0, LONGEST_REST - 2).join('')}...` : rest.join('')
  return [characters.join(''), second]
}
