/*
 * Finds the emoji object that a name asks for and draws it either standing beside a small prop or
 * on the screen of a lesson. The two drawings take the object as given and leave the choice
 * between them to the caller.
 */
import type { Dice } from '../dice.ts'
import { disc, path, rect, thing } from '../shapes.ts'
import { PRINTS } from './packages.ts'

/**
 * The first match wins, so narrow words stand before broad ones: 地球仪 must precede 球, or a globe
 * would be drawn as a football.
 */
const OBJECTS: [RegExp, string][] = [
  [/地球仪|globe/i, 'globe-showing-asia-australia'],
  [/望远镜|telescope/i, 'telescope'],
  [/显微镜|microscope/i, 'microscope'],
  [/琴|violin/i, 'violin'],
  [/鞋|shoe/i, 'running-shoe'],
  [/球|ball/i, 'soccer-ball'],
  [/铅笔/, 'pencil'],
  [/钢笔/, 'fountain-pen'],
  [/蜡笔/, 'crayon'],
  [/笔记本/, 'notebook-with-decorative-cover'],
  [/尺/, 'triangular-ruler'],
  [/剪刀/, 'scissors'],
  [/算盘/, 'abacus'],
  [/闹钟/, 'alarm-clock'],
  [/调色盘/, 'artist-palette'],
  [/试管/, 'test-tube'],
  [/磁铁/, 'magnet'],
  [/象棋/, 'chess-pawn'],
  [/机器人/, 'robot'],
  [/电脑/, 'laptop'],
  [/耳机/, 'headphone'],
  [/卷轴/, 'scroll'],
  [/字母/, 'input-latin-letters'],
  [/数字/, 'input-numbers'],
  [/盆栽/, 'potted-plant'],
  [/伞/, 'umbrella'],
  [/饭盒/, 'bento-box'],
  [/袜/, 'socks'],
  [/衣/, 't-shirt'],
]

const PROPS = ['potted-plant', 'red-apple', 'teddy-bear', 'cactus', 'books']

/** The ready-made object that the words of a name ask for. */
export const objectOf = (name: string) => OBJECTS.find(([words]) => words.test(name))?.[1]

/** Its place and the small thing beside it vary, so that the pictures of one gallery differ. */
export function standing(dice: Dice, object: string) {
  // The prop goes 132 to one side and the object 14 to the other, which keeps the pair balanced
  // around 240.
  const side = dice.pick([-1, 1])
  const size = dice.between(214, 244)
  // Subtracting half the size keeps the object's foot at y 366, whether it is 214 or 244 high. The
  // prop is painted first and so stands behind.
  return thing(dice.pick(PROPS), 240 + side * 132, 332, 66) + thing(object, 240 - side * 14, 366 - size / 2, size)
}

/** A screen that plays a lesson about the object. */
export function onScreen(dice: Dice, object: string) {
  const [deep, pale] = dice.pick(PRINTS)
  // The bar runs from 140 to 370, so the knob lands between 180 and 310 and the lesson looks
  // partly played.
  const played = dice.between(40, 170)
  return [
    path('M196 330H284L300 364H180Z', '#AEB6C6'),
    rect(80, 118, 320, 222, '#3C4354', 18),
    rect(91, 129, 298, 200, pale, 9),
    disc(240, 212, 72, '#fff', 'opacity=".75"'),
    thing(object, 240, 212, 104),
    path('M110 296l18 10l-18 10Z', deep),
    rect(140, 303, 230, 6, '#fff', 3),
    rect(140, 303, played, 6, deep, 3),
    disc(140 + played, 306, 8, deep),
  ].join('')
}
