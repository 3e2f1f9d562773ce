/*
 * Draws the outdoor scenes of 480 by 360, and lends its clouds, trees and mirroring to other
 * scenes. A landscape of sky, sun and hills comes first, then the people or tent of the chosen
 * day, then the near ground over their lower edge, and last what lies on that ground. Without
 * people the landscape, ground and flowers remain, which is the form the portraits use.
 */
import type { Dice } from '../dice.ts'
import { children, parents, standing } from '../people.ts'
import { disc, fade, line, path, rect, thing } from '../shapes.ts'

const SKIES = [
  ['#BFE0FF', '#F1F8FF'],
  ['#FFDCC2', '#FFF5E6'],
  ['#C6ECEC', '#F6FCF4'],
] as const

/** Far hills, near hills, and the ground with its trees. */
const GREENS = [
  ['#B9DDB0', '#8FC78F', '#6FB37C'],
  ['#C9E2A8', '#A0CC83', '#7DB56B'],
  ['#B5DCCB', '#86C4AA', '#5FAA8E'],
] as const

const TENTS = [
  ['#F6C667', '#E9A945'],
  ['#F29C86', '#DD7D67'],
  ['#7FAEEB', '#5D8ED0'],
] as const

/**
 * These points follow the string in camp by hand: halfway the string passes near 296 128, and the
 * third lantern hangs at 308 132. A change to one needs a change to the other.
 */
const LANTERNS = [
  [230, 150],
  [268, 137],
  [308, 132],
  [346, 136],
  [380, 146],
] as const

/** Scenes measure 480 by 360; what matters stays in the middle square. */
export function outdoors(dice: Dice, withPeople = true) {
  const [high, low] = dice.pick(SKIES)
  const [sky, skyFill] = fade(high, low)
  const greens = dice.pick(GREENS)
  const land = landscape(dice, sky, skyFill, greens)
  // Kite flying comes up in two of four picks. Without people no pick is made, so the later draws
  // differ as well.
  const day = withPeople ? dice.pick(['kite', 'kite', 'tent', 'ride']) : ''
  // The kite flyers' drawings end at about 293 and 301, and the near ground, whose edge is at
  // about 286 there, hides that. Ball, bicycle and flowers come after it so that they stay
  // visible.
  const scene = [
    land,
    day === 'kite' ? kiteFlyers(dice) : '',
    day === 'tent' ? camp(dice) : '',
    path('M0 300C120 268 250 306 480 276V360H0Z', greens[2]),
    day === 'kite' ? thing('soccer-ball', 352, 296, 46) : '',
    day === 'ride' ? bicycle() : '',
    flowers(dice),
  ]
  return sometimesTurned(dice, scene.join(''))
}

export function sometimesTurned(dice: Dice, scene: string) {
  // The matrix turns x into 480 - x, so 100 becomes 380. It holds only for scenes 480 wide, and
  // any writing in them would be reversed.
  return dice.roll() < 0.5 ? scene : `<g transform="matrix(-1 0 0 1 480 0)">${scene}</g>`
}

export function cloud(x: number, y: number, size: number) {
  // The shapes lie around 0 0, so x and y give the middle of the flat base and size scales from
  // there.
  return `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff" opacity=".92"><ellipse cx="0" cy="0" rx="44" ry="15"/><circle cx="-14" cy="-10" r="17"/><circle cx="12" cy="-14" r="21"/></g>`
}

export function tree(x: number, y: number, size: number, green: string) {
  // The crown is drawn upwards from 0 0, so y is the foot of the tree, with 4 more of trunk below
  // it. A larger size therefore grows up from the ground.
  const crown = [disc(0, -58, 30, green), disc(-17, -42, 20, green), disc(18, -42, 21, green)].join('')
  return `<g transform="translate(${x} ${y}) scale(${size})">${rect(-4, -30, 8, 34, '#9A7558', 3)}${crown}${disc(9, -66, 14, '#fff', 'opacity=".14"')}</g>`
}

function landscape(dice: Dice, sky: string, skyFill: string, [far, near, ground]: (typeof GREENS)[number]) {
  return [
    sky,
    rect(0, 0, 480, 360, skyFill),
    disc(dice.between(110, 360), dice.between(60, 100), 30, '#FFF3CF'),
    cloud(dice.between(90, 200), 70, 0.9),
    cloud(dice.between(290, 400), 110, 0.7),
    path(`M0 ${dice.between(190, 215)}C90 130 170 ${dice.between(150, 190)} 260 200S420 140 480 190V360H0Z`, far),
    path(`M0 250C110 ${dice.between(185, 220)} 220 250 320 225S440 200 480 215V360H0Z`, near),
    tree(dice.between(40, 90), 262, 1, ground),
    tree(dice.between(395, 445), 250, 1.15, ground),
  ].join('')
}

function kiteFlyers(dice: Dice) {
  return [
    thing('kite', dice.between(340, 372), 112, 66, 8),
    standing(dice, dice.pick(parents), 118, 122, 0.84),
    standing(dice, dice.pick(children), 234, 158, 0.7),
  ].join('')
}

function camp(dice: Dice) {
  const [light, dark] = dice.pick(TENTS)
  return [
    path('M196 160L116 312H300Z', light),
    path('M196 160L300 312H392L238 160Z', dark),
    path('M196 176L160 312H236Z', '#5B4A44'),
    path('M196 176L160 312L184 312Z', '#FFF3DC'),
    line('M196 162C260 120 330 118 400 150', '#fff', 2.5),
    ...LANTERNS.map(([x, y]) => disc(x, y, 6, '#FFE08A')),
    standing(dice, dice.pick(children), 276, 168, 0.72),
  ].join('')
}

function bicycle() {
  return (
    path('M90 360C150 320 300 330 350 296L400 300C370 336 260 340 230 360Z', '#F3E7D0') +
    thing('bicycle', 236, 232, 176)
  )
}

function flowers(dice: Dice) {
  // The ground's edge does not go below 306, so from 312 on a flower lies on grass wherever it
  // falls.
  const flower = () => disc(dice.between(10, 470), dice.between(312, 350), 3, dice.pick(['#fff', '#FFE08A', '#FFC2B5']))
  return Array.from({ length: 9 }, flower).join('')
}
