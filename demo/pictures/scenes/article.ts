/*
 * Chooses a scene of 480 by 360 for an article from the words of its title. The table pairs
 * patterns with functions that take the dice and return markup, and written and laid build such
 * functions from a list of words or objects. A title that fits no pattern gets a scene by chance,
 * and the result is wrapped as an SVG in one place.
 */
import type { Dice } from '../dice.ts'
import { svg } from '../shapes.ts'
import { campus } from './campus.ts'
import { blackboard, home, tabletop } from './indoors.ts'
import { outdoors } from './outdoors.ts'

type Scene = (dice: Dice) => string

const written =
  (...boards: string[][]): Scene =>
  (dice) =>
    blackboard(dice, dice.pick(boards))

const laid =
  (...things: string[]): Scene =>
  (dice) =>
    tabletop(dice, things)

/**
 * The first match wins, so a title with both 学校 and 数学 shows the campus. Broad words such as 家
 * stand last for that reason. The table can name meal before its definition because function
 * declarations are hoisted.
 */
const SUBJECTS: [RegExp, Scene][] = [
  [/学校|学区|择校|升学|小升初|中考|民办|公办|开放日|校园|school/i, campus],
  [
    /数学|计算|口算|奥数|几何|math/i,
    written(['3 + 5 = 8', '12 − 7 = 5', '6 × 4 = 24'], ['a² + b² = c²', '△ABC', '∠A = 60°']),
  ],
  [/英语|单词|拼读|english/i, written(['Aa Bb Cc', 'apple', 'book'], ['Good morning!', 'How are you?'])],
  [/拼音|语文|汉字|作文|chinese/i, written(['ā á ǎ à', 'b p m f'], ['春眠不觉晓', '处处闻啼鸟'])],
  [/吃|餐|营养|饭|零食|饮食|food/i, meal],
  [
    /画|美术|手工|色彩|art/i,
    laid('artist-palette', 'artist-palette', 'crayon', 'paintbrush', 'scissors', 'pencil', 'triangular-ruler'),
  ],
  [/琴|音乐|唱|music/i, laid('violin', 'musical-keyboard', 'guitar', 'musical-notes', 'headphone', 'drum')],
  [
    /科学|实验|编程|天文|science/i,
    laid('microscope', 'rocket', 'telescope', 'magnet', 'test-tube', 'globe-showing-asia-australia', 'robot'),
  ],
  [
    /文具|开学|书包|清单|stationery/i,
    laid('backpack', 'backpack', 'notebook', 'pencil', 'triangular-ruler', 'scissors', 'crayon', 'straight-ruler'),
  ],
  [/运动|足球|跳绳|体育|户外|周末|露营|旅|sport|trip/i, (dice) => outdoors(dice)],
  [/阅读|绘本|读书|read/i, (dice) => home(dice, true)],
  [/作业|习惯|陪|情绪|睡|沟通|家|home/i, (dice) => home(dice, dice.roll() < 0.3)],
]

const ANY_SCENE: Scene[] = [(dice) => home(dice, true), outdoors, campus, (dice) => home(dice, false)]

/** The words of a title choose the scene. */
export function article(dice: Dice, title: string) {
  const scene = SUBJECTS.find(([words]) => words.test(title))?.[1] ?? dice.pick(ANY_SCENE)
  return svg(480, 360, scene(dice))
}

function meal(dice: Dice) {
  const food = [
    'bento-box',
    'cooking',
    'red-apple',
    'broccoli',
    'carrot',
    'glass-of-milk',
    'bread',
    'strawberry',
    'banana',
  ]
  return tabletop(dice, food, true)
}
