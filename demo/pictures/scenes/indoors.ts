/*
 * Draws the indoor scenes of 480 by 360: a parent and child at a table, a teacher at a blackboard,
 * and objects seen from above. Each scene picks its colours first and then joins its pieces from
 * back to front, so that furniture hides the cut lower edge of the people. The smaller functions
 * return markup for one piece and take the dice only where something varies.
 */
import type { Dice } from '../dice.ts'
import { children, parents, standing } from '../people.ts'
import { disc, fade, line, oval, path, rect, text, thing } from '../shapes.ts'
import { sometimesTurned } from './outdoors.ts'

const ROOMS = [
  ['#FBEEDF', '#DDB48C'],
  ['#E4EEF9', '#D9B48F'],
  ['#E7F2EA', '#D3AA82'],
  ['#F6E9EA', '#DDB795'],
] as const

const CLASSROOMS = [
  ['#F3ECE2', '#3F6B5C'],
  ['#E9F0F8', '#3D5D86'],
  ['#F6EFE4', '#47705F'],
] as const

const CLOTHS = [
  ['#F3DFC6', '#FFF8EE'],
  ['#CFE2F6', '#F6FAFF'],
  ['#CFE5D8', '#F7FBF6'],
  ['#F4D3CB', '#FFF7F4'],
  ['#E3DDF2', '#FBFAFF'],
  ['#F6E2A9', '#FFFBEF'],
] as const

const SPINES = ['#7FA7E8', '#F2B29C', '#8FCBB4', '#F5D58A', '#B9B2DE', '#E6E9EF']

/** A parent and a child at the table, over a book or over homework. */
export function home(dice: Dice, reading: boolean) {
  const [wall, wood] = dice.pick(ROOMS)
  // One view in four is an evening sky.
  const [sky, skyFill] = dice.roll() < 0.25 ? fade('#33456E', '#5C6E9E') : fade('#BBDDFB', '#F2F9FF')
  const windowLeft = dice.roll() < 0.5
  // Window and shelf change sides together. With the window at 84 its frame ends at 208 and the
  // shelf runs from 268 to 406, and otherwise the shelf runs from 76 to 214 and the frame starts
  // at 270.
  const scene = [
    rect(0, 0, 480, 360, wall),
    window(windowLeft ? 84 : 278, sky, skyFill),
    shelf(dice, windowLeft ? 268 : 76, 100, 138),
    thing('potted-plant', windowLeft ? 428 : 46, 222, 76),
    standing(dice, dice.pick(['mother', 'father', 'mother']), 92, 104, 0.98),
    standing(dice, dice.pick(children), 226, 134, 0.84),
    rect(0, 278, 480, 82, wood),
    rect(0, 278, 480, 6, '#fff', 0, 'opacity=".3"'),
    reading ? openBook() : homework(dice),
  ]
  return sometimesTurned(dice, scene.join(''))
}

function window(x: number, sky: string, skyFill: string) {
  // The frame shows 8 on each side of the 116 by 112 pane. The hill is drawn inside the pane, and
  // the two bars go over it last.
  return [
    rect(x - 8, 40, 132, 128, '#fff', 6),
    sky,
    rect(x, 48, 116, 112, skyFill, 3),
    path(`M${x} 134q30 -24 58 -6t58 -8v37a3 3 0 0 1 -3 3h-110a3 3 0 0 1 -3 -3Z`, '#A8D3A4'),
    rect(x + 55, 48, 6, 112, '#fff'),
    rect(x, 98, 116, 5, '#fff'),
  ].join('')
}

function shelf(dice: Dice, x: number, y: number, width: number) {
  let books = ''
  // A book starts at least 16 before the end of the shelf and is at most 14 wide, so none sticks
  // out. On a shelf from 76 to 214 the last one starts before 198. The step is at least 9.5, so
  // the loop ends.
  for (let at = x + 6; at < x + width - 16; ) {
    const wide = dice.between(8, 14)
    const high = dice.between(30, 46)
    books += rect(at, y - high, wide, high, dice.pick(SPINES), 1.5)
    // Now and then a wider gap breaks the row.
    at += wide + (dice.roll() < 0.15 ? 14 : 1.5)
  }
  return rect(x, y, width, 7, '#C79F7C', 2) + books
}

function openBook() {
  // Both pages are one outline that meets at x 240, where the line below draws the fold.
  const pages =
    'M240 296C214 282 170 282 142 290V320C170 312 214 312 240 326C266 312 310 312 338 320V290C310 282 266 282 240 296Z'
  const print = 'M160 297q32 -4 62 6M160 305q32 -4 62 6M258 303q32 -10 62 -6M258 311q32 -10 62 -6'
  return [
    oval(240, 322, 108, 10, '#6B4A30', 'opacity=".18"'),
    path(pages, '#FFFDF8'),
    line('M240 296V325', '#E4D9C8', 2.5),
    line(print, '#D3D8E2', 2.5),
  ].join('')
}

function homework(dice: Dice) {
  return [
    rect(168, 292, 92, 36, '#FFFDF8', 3, 'transform="rotate(-3 214 310)"'),
    line('M180 302h60M180 310h66M180 318h40', '#D3D8E2', 2.5),
    thing('pencil', 284, 308, 38, 20),
    thing(dice.pick(['red-apple', 'glass-of-milk', 'alarm-clock']), 350, 298, 46),
  ].join('')
}

/** A teacher before the board with these words. */
export function blackboard(dice: Dice, words: readonly string[]) {
  const [wall, slate] = dice.pick(CLASSROOMS)
  // Rows stand at 104, 152 and 200. A fourth would fall at 248, below the slate, which ends at
  // 236. The first row is larger and brighter, like a heading.
  const write = (word: string, row: number) =>
    text(word, 84, 104 + row * 48, row ? 30 : 36, row ? 'rgba(255,255,255,.72)' : '#FFF6DA', 'font-weight="500"')
  // The teacher comes after the words, so a long row runs on behind the figure. This scene is not
  // passed to sometimesTurned, which would show the words in mirror writing.
  return [
    rect(0, 0, 480, 360, wall),
    rect(50, 40, 380, 206, '#D8B48C', 8),
    rect(60, 50, 360, 186, slate, 4),
    path('M60 50h180L150 236H60Z', '#fff', 'opacity=".04"'),
    ...words.map(write),
    rect(84, 238, 40, 5, '#fff', 2),
    rect(132, 238, 22, 5, '#F6CF7A', 2),
    standing(dice, dice.pick(parents), 248, 102, 1.08),
    rect(0, 306, 480, 54, '#D9B48F'),
    rect(0, 306, 480, 5, '#fff', 0, 'opacity=".35"'),
    thing('books', 120, 290, 62),
    thing('red-apple', 184, 300, 34),
  ].join('')
}

const CORNERS = [
  [104, 84],
  [382, 88],
  [92, 282],
  [392, 280],
] as const

/** Objects from above; one of the first three lies in the middle, on a plate or on paper. */
export function tabletop(dice: Dice, things: readonly string[], onPlate = false) {
  const [cloth, mat] = dice.pick(CLOTHS)
  const stripes = [1, 2, 3, 4, 5].map((row) => rect(0, row * 60, 480, 1.5, '#fff', 0, 'opacity=".35"'))
  const middle = onPlate ? plate(cloth, mat) : paper(dice, cloth, mat)
  // A name that stands twice among the first three gets two chances in three. The filter below
  // then drops all its copies, so the main object does not lie in a corner as well.
  const main = dice.pick(things.slice(0, 3))
  const others = dice.some(
    things.filter((name) => name !== main),
    CORNERS.length,
  )
  const inCorner = (name: string, place: number) => {
    // The place is an index into CORNERS, so there must be no more names than corners. That is why
    // its length is given as the count above.
    const [x, y] = CORNERS[place]!
    return thing(name, x, y, dice.between(74, 88), dice.between(-22, 22), true)
  }
  return [
    rect(0, 0, 480, 360, cloth),
    ...stripes,
    middle,
    thing(main, 240, 184, 138, dice.between(-8, 8), true),
    ...others.map(inCorner),
  ].join('')
}

function plate(cloth: string, mat: string) {
  return [
    oval(244, 192, 128, 122, '#6B4A30', 'opacity=".12"'),
    disc(240, 182, 122, mat),
    disc(240, 182, 104, 'none', `stroke="${cloth}" stroke-width="2"`),
  ].join('')
}

function paper(dice: Dice, cloth: string, mat: string) {
  // The point 240 180 is the middle of the sheet, which spans 135 to 345 and 78 to 282. Shadow and
  // lines share the group, so they turn with it.
  const turn = `transform="rotate(${dice.between(-7, 7)} 240 180)"`
  const sheet = rect(139, 86, 210, 204, '#6B4A30', 6, 'opacity=".12"') + rect(135, 78, 210, 204, mat, 6)
  const lines = [1, 2, 3, 4, 5, 6].map((row) => rect(151, 78 + row * 29, 178, 1.5, cloth)).join('')
  return `<g ${turn}>${sheet}${lines}</g>`
}
