/*
 * Draws the goods that are built from plain shapes: lamp, bag, bottle and pencil box. Each
 * function picks its colours from the dice and returns joined SVG fragments in the coordinates of
 * a square of 480. Later fragments cover earlier ones, so the order inside each array is part of
 * the drawing.
 */
import type { Dice } from '../dice.ts'
import { disc, fade, line, oval, path, rect, text, thing } from '../shapes.ts'
import { PRINTS } from './packages.ts'

/**
 * The light tone comes first here, whereas BAGS and PRINTS begin with the deep one.
 */
const LAMPS = [
  ['#8DB6EE', '#5E8FD6'],
  ['#F2A893', '#DE8770'],
  ['#86C7AE', '#5CA78B'],
  ['#8E97B8', '#69739A'],
] as const

const BAGS = [
  ['#4F7FD9', '#7CA4EC'],
  ['#E98C86', '#F4B1AB'],
  ['#5FA890', '#8CC7B3'],
  ['#55618F', '#7C88B5'],
  ['#B79AD6', '#D2BFE8'],
] as const

/**
 * The box has room for these ten: `pencil` puts the last at x 346, ending at 368, and the box ends
 * at 384.
 */
const INKS = [
  '#F0605A',
  '#F6953F',
  '#F8CB46',
  '#7CC46B',
  '#46B1A8',
  '#4A92EE',
  '#7F79D8',
  '#D873AE',
  '#8C6B56',
  '#4A4E5A',
]

export function lamp(dice: Dice) {
  const [light, dark] = dice.pick(LAMPS)
  const [fading, glow] = fade('#FFEBA6', 'rgba(255,244,210,0)')
  // Shade and light cone turn about the same point, so the light keeps falling out of the shade.
  const tilted = (body: string) => `<g transform="rotate(-14 246 138)">${body}</g>`
  return [
    fading,
    tilted(path('M176 152H316L352 384L120 330Z', glow)),
    oval(196, 356, 74, 15, dark),
    oval(196, 350, 74, 14, light),
    line('M196 346L150 222L236 128', dark, 13),
    line('M194 344L148 222L234 126', light, 9),
    disc(149, 222, 12, dark),
    tilted(
      path('M168 146q4 -34 40 -34h76q36 0 40 34Z', light) +
        rect(166, 144, 160, 9, '#FFF1BE', 4) +
        rect(196, 120, 60, 6, '#fff', 3, 'opacity=".6"'),
    ),
    disc(196, 349, 6, '#5AA0FF'),
    thing('potted-plant', 338, 326, 92),
  ].join('')
}

export function bag(dice: Dice) {
  const [deep, pale] = dice.pick(BAGS)
  // Handle and side pockets come before the body, which hides their inner parts: the left pocket
  // reaches x 142, but the body begins at 130.
  return [
    line('M206 118q0 -34 34 -34t34 34', deep, 13),
    rect(112, 232, 30, 96, deep, 12),
    rect(338, 232, 30, 96, deep, 12),
    path('M130 186C130 124 180 108 240 108S350 124 350 186V336Q350 364 322 364H158Q130 364 130 336Z', pale),
    path('M130 186C130 124 180 108 240 108S350 124 350 186V214H130Z', '#fff', 'opacity=".12"'),
    line('M146 200C150 140 190 130 240 130S330 140 334 200', deep, 4),
    rect(154, 240, 172, 104, deep, 18),
    line('M168 262H312', pale, 4),
    disc(306, 266, 5, '#FFD155'),
    rect(222, 152, 36, 52, '#fff', 8, 'opacity=".9"'),
    thing(dice.pick(['rocket', 'rabbit-face', 'bear', 'unicorn', 't-rex']), 240, 178, 30),
    rect(166, 330, 148, 5, '#fff', 2, 'opacity=".55"'),
    disc(334, 196, 10, '#FFD155'),
    line('M334 180v14', deep, 3),
  ].join('')
}

export function bottle(dice: Dice) {
  // The deep tone colours cap and foot, the pale one the body.
  const [deep, pale] = dice.pick(PRINTS)
  return [
    rect(190, 84, 100, 44, deep, 12),
    rect(206, 70, 68, 20, deep, 8),
    line('M288 96q32 4 26 44', deep, 8),
    rect(178, 126, 124, 238, pale, 28),
    rect(178, 126, 124, 20, '#fff', 10, 'opacity=".5"'),
    rect(192, 156, 14, 180, '#fff', 7, 'opacity=".7"'),
    thing(dice.pick(['whale', 'panda', 'rabbit-face', 'rocket', 't-rex', 'octopus']), 246, 256, 82),
    rect(178, 334, 124, 30, deep, 14),
  ].join('')
}

export function paints(dice: Dice, title: string) {
  const [deep, pale] = dice.pick(PRINTS)
  // The pencils reach down to y 269 and the front starts at 232. Painted after them, it makes them
  // seem to stand in the box.
  return [
    rect(96, 196, 288, 168, '#fff', 10),
    ...INKS.map(pencil),
    path('M96 232H384V352Q384 364 372 364H108Q96 364 96 352Z', deep),
    text(title, 240, 290, 30, '#fff', 'font-weight="700" text-anchor="middle"'),
    text('可水洗 · 安心画', 240, 320, 17, pale, 'text-anchor="middle"'),
  ].join('')
}

function pencil(ink: string, place: number) {
  // `place` is the index from `map`. A pencil is 22 wide in steps of 26, which leaves a gap of 4.
  const x = 112 + place * 26
  // Wood and coloured point share one peak at y 116, so the point must be painted second. The
  // shaft starts one unit above the wood's base to leave no seam.
  return [
    path(`M${x} 150l11 -34l11 34Z`, '#F5DDBE'),
    path(`M${x + 7} 128l4 -12l4 12Z`, ink),
    rect(x, 149, 22, 120, ink),
    rect(x + 3, 149, 5, 120, '#fff', 0, 'opacity=".3"'),
  ].join('')
}
