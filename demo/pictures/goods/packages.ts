/*
 * Draws the goods that carry a printed title: a stack of books, a game box and a snack bag. Title
 * and motif come from the caller; without a motif the dice choose one that suits the kind. The
 * colour pairs are shared with the other drawings of goods. As elsewhere, later fragments lie on
 * top of earlier ones.
 */
import type { Dice } from '../dice.ts'
import { disc, fade, path, rect, text, thing } from '../shapes.ts'
import { splitTitle } from '../titles.ts'

/** A strong colour and its pale companion. */
export const PRINTS = [
  ['#4F8FF0', '#DCEAFF'],
  ['#F08A6C', '#FFE7DC'],
  ['#53B595', '#DDF3EA'],
  ['#F2B441', '#FFF1CF'],
  ['#8A86D6', '#E9E7FA'],
  ['#E5737F', '#FFE1E4'],
] as const
type Print = (typeof PRINTS)[number]

const BOLD_CENTRED = 'font-weight="700" text-anchor="middle"'

const BOOK_MOTIFS = [
  'fox',
  'whale',
  't-rex',
  'rabbit-face',
  'rocket',
  'bear',
  'turtle',
  'panda',
  'octopus',
  'globe-showing-asia-australia',
]
const GAME_MOTIFS = ['t-rex', 'puzzle-piece', 'racing-car', 'rocket', 'robot', 'locomotive', 'sauropod', 'unicorn']
const SNACK_MOTIFS = [
  'strawberry',
  'blueberries',
  'banana',
  'red-apple',
  'mango',
  'cookie',
  'carrot',
  'cheese-wedge',
  'peach',
  'grapes',
]

export function bookStack(dice: Dice, title: string, motif?: string) {
  // Drawn without repeats, so the three books differ in colour. Both lists need at least three
  // entries for the indexes below.
  const motifs = dice.some(BOOK_MOTIFS, 3)
  const prints = dice.some(PRINTS, 3)
  // The front book is painted last, over the two leaning ones, and it alone takes the motif given
  // by the caller.
  return (
    bookCover(262, 150, 142, 198, prints[1]!, motifs[1]!, title, 6) +
    bookCover(76, 150, 142, 198, prints[2]!, motifs[2]!, title, -6) +
    bookCover(152, 126, 172, 234, prints[0]!, motif ?? motifs[0]!, title)
  )
}

function bookCover(
  x: number,
  y: number,
  width: number,
  height: number,
  [deep, pale]: Print,
  motif: string,
  title: string,
  turn = 0,
) {
  // Letter size follows the cover: 27 for the front book of width 172 and 22 for those of 142.
  const size = Math.round(width / 6.4)
  const [right, bottom] = [x + width, y + height]
  // Starts at two thirds of the height, runs across the full width in two curves and closes along
  // the rounded lower corners of the cover.
  const wave = `M${x} ${y + height * 0.66}q${width / 4} -24 ${width / 2} -6t${width / 2} -8V${bottom - 5}q0 5 -5 5H${x + 5}q-5 0 -5 -5Z`
  // Rows count from 0 and lie 1.2 letter sizes apart. The shift of 4 centres the words on the part
  // of the cover beside the spine, which is 9 wide.
  const titleLine = (words: string, row: number) =>
    text(words, x + width / 2 + 4, y + size * 1.55 + row * size * 1.2, size, deep, BOLD_CENTRED)
  // The dark spine strip comes last so that it shades the wave as well as the cover.
  const cover = [
    path(`M${right} ${y + 4}l12 6V${bottom - 2}l-12 2Z`, '#F4EFE4'),
    rect(x, y, width, height, pale, 5),
    path(wave, deep),
    thing(motif, x + width / 2 + 3, y + height * 0.56, width * 0.6),
    ...splitTitle(title, 5).map(titleLine),
    rect(x + width * 0.3, bottom - 20, width * 0.46, 5, '#fff', 2.5, 'opacity=".7"'),
    rect(x, y, 9, height, '#000', 4, 'opacity=".1"'),
  ]
  // Turning about the middle of the lower edge lets a book lean while its foot stays in place.
  return `<g transform="rotate(${turn} ${x + width / 2} ${bottom})">${cover.join('')}</g>`
}

export function gameBox(dice: Dice, title: string, motif?: string) {
  const [deep, pale] = dice.pick(PRINTS)
  // The dice are rolled here only if no motif is given.
  const picture = motif ?? dice.pick(GAME_MOTIFS)
  const [fading, front] = fade(pale, '#fff')
  // Painted twice, first in the deep colour and then in thin black, which puts this side in
  // shadow.
  const side = 'M348 166L388 128V318L348 362Z'
  return [
    fading,
    path('M110 166L150 128H388L348 166Z', pale),
    path(side, deep),
    path(side, '#000', 'opacity=".18"'),
    rect(110, 166, 238, 196, front, 2),
    path('M110 300q60 -26 120 -8t118 -10V362H110Z', deep),
    thing(picture, 229, 262, 128),
    text(title, 229, 202, 25, deep, BOLD_CENTRED),
    disc(318, 332, 17, '#fff'),
    text('3+', 318, 339, 18, deep, BOLD_CENTRED),
    thing(picture, 86, 338, 74, -6, true),
  ].join('')
}

export function snackBag(dice: Dice, title: string, motif?: string) {
  const [deep, pale] = dice.pick(PRINTS)
  const fruit = motif ?? dice.pick(SNACK_MOTIFS)
  const [fading, shine] = fade('#fff', 'rgba(255,255,255,0)', true)
  // Fifteen teeth of 13.6 make 204, so the edge runs from 138 to 342, just as wide as the strip
  // below it.
  const toothedEdge = `M138 116${'l6.8 -7l6.8 7'.repeat(15)}`
  // The deep lower part repeats the bottom outline of the bag, so a change to one must be made in
  // the other. The two loose pieces come last and lie in front.
  return [
    fading,
    path(`${toothedEdge}L346 350Q342 366 326 366H154Q138 366 136 350Z`, pale),
    rect(138, 118, 204, 20, deep, 0, 'opacity=".85"'),
    path('M136 268Q240 222 344 268L346 350Q342 366 326 366H154Q138 366 136 350Z', deep),
    text(title, 240, 190, 30, deep, BOLD_CENTRED),
    text('无添加 · 小包装', 240, 216, 15, deep, 'text-anchor="middle" opacity=".75"'),
    disc(240, 288, 52, '#fff'),
    thing(fruit, 240, 288, 78),
    path('M146 140h26L160 356q-14 0 -18 -14Z', shine, 'opacity=".5"'),
    thing(fruit, 104, 344, 58, -12, true),
    thing(fruit, 380, 350, 50, 14, true),
  ].join('')
}
