/*
 * Turns a product name into a picture. `drawingOf` looks for a ready-made object first, then for a
 * kind of goods, and lets the dice choose if neither fits. The chosen drawing is set on a studio
 * background with window light and a shadow. All parts share one dice, so the order of the calls
 * decides how a name looks.
 */
import type { Dice } from '../dice.ts'
import { fade, oval, rect, soft, svg } from '../shapes.ts'
import { bag, bottle, lamp, paints } from './goodsShapes.ts'
import { objectOf, onScreen, standing } from './objects.ts'
import { bookStack, gameBox, snackBag } from './packages.ts'

/** Draws goods in a square of 480; what is printed on them comes from the name where it can. */
type Drawing = (dice: Dice, name: string) => string

const labelled =
  (draw: (dice: Dice, label: string, motif?: string) => string, ...labels: string[]): Drawing =>
  (dice, name) => {
    const motif = MOTIFS.find(([word]) => name.includes(word))?.[1]
    // A whole label in the name wins, then a shared piece, then the dice. "恐龙拼图" contains no whole
    // label but shares 拼图 with "益智拼图", and its motif is the t-rex.
    const label = labels.find((one) => name.includes(one)) ?? labels.find((one) => sharesTwoLetters(name, one))
    return draw(dice, label ?? dice.pick(labels), motif)
  }

const sharesTwoLetters = (name: string, label: string) => [0, 1, 2].some((at) => name.includes(label.slice(at, at + 2)))

/**
 * The first word found wins, so 恐龙 decides before 拼图 when a name has both.
 */
const MOTIFS = [
  ['恐龙', 't-rex'],
  ['火箭', 'rocket'],
  ['太空', 'rocket'],
  ['海洋', 'whale'],
  ['自然', 'fox'],
  ['晚安', 'bear'],
  ['赛车', 'racing-car'],
  ['拼图', 'puzzle-piece'],
  ['机器人', 'robot'],
  ['草莓', 'strawberry'],
  ['苹果', 'red-apple'],
  ['香蕉', 'banana'],
  ['奶酪', 'cheese-wedge'],
  ['饼', 'cookie'],
  ['水果', 'strawberry'],
  ['熊猫', 'panda'],
  ['兔', 'rabbit-face'],
  ['英语', 'input-latin-letters'],
  ['历史', 'amphora'],
  ['童话', 'castle'],
  ['诗词', 'cherry-blossom'],
  ['沟通', 'teddy-bear'],
  ['字帖', 'writing-hand'],
] as const

const BOOKS = [
  '小小探险家',
  '自然的秘密',
  '神奇的海洋',
  '晚安故事',
  '英语分级',
  '历史故事',
  '童话故事',
  '古诗词',
  '亲子沟通',
  '练字字帖',
]

/**
 * Order matters: 书包 has to be tried before 书, or a school bag would become a stack of books.
 */
const GOODS: [RegExp, Drawing][] = [
  [/灯|lamp/i, lamp],
  [/书包|背包|bag/i, bag],
  [/零食|果干|饼|溶豆|奶酪|米|snack/i, labelled(snackBag, '水果脆片', '山药小饼', '每日果干', '奶酪小方')],
  [/水杯|水壶|保温|bottle/i, bottle],
  [/笔|颜料|文具|pen/i, labelled(paints, '水彩笔', '彩色铅笔', '儿童蜡笔')],
  [/积木|拼图|玩具|模型|棋|桌游|toy/i, labelled(gameBox, '创意积木', '益智拼图', '探险桌游', '恐龙模型')],
  [/书|绘本|读物|百科|故事|字帖|book/i, labelled(bookStack, ...BOOKS)],
]

const STUDIOS = [
  ['#F3F6FB', '#E1E8F2'],
  ['#FBF4EC', '#F1E4D5'],
  ['#EFF6F2', '#DCEAE2'],
  ['#FAF0EF', '#F1DEDB'],
  ['#F4F2FA', '#E3E0F0'],
  ['#FDF7E6', '#F4E8C6'],
] as const

function drawingOf(dice: Dice, name: string): Drawing {
  // Objects go before GOODS, so a name with 铅笔 gets the single pencil although 笔 is listed there
  // too.
  const object = objectOf(name)
  if (object) return () => (name.includes('视频课') ? onScreen : standing)(dice, object)
  return (GOODS.find(([words]) => words.test(name)) ?? dice.pick(GOODS))[1]
}

/** The words of the name choose the goods, photographed before a paper background. */
export function goods(dice: Dice, name: string) {
  const draw = drawingOf(dice, name)
  const [wall, floor] = dice.pick(STUDIOS)
  const [fading, floorFill] = fade(floor, wall)
  const [blur, blurred] = soft(10)
  // Drawn before the window light is rolled; moving this line would change the pictures.
  const body = draw(dice, name)
  // Parts are painted from back to front. The scaling moves a base at y 364 to about 388, right
  // onto the shadow.
  return svg(
    480,
    480,
    fading,
    blur,
    rect(0, 0, 480, 480, wall),
    windowLight(dice.between(20, 250)),
    rect(0, 312, 480, 168, floorFill),
    oval(240, 388, 168, 17, '#4B3B2E', `opacity=".26" ${blurred}`),
    `<g transform="translate(-41 -38) scale(1.17)">${body}</g>`,
  )
}

function windowLight(x: number) {
  // Four panes of 66 by 84, with gaps of 8 between them for the window bars.
  const panes = [60, 134].flatMap((left) => [0, 92].map((top) => rect(left, top, 66, 84, '#fff', 2)))
  return `<g fill="#fff" opacity=".5" transform="translate(${x} 40) skewX(-14)">${panes.join('')}</g>`
}
