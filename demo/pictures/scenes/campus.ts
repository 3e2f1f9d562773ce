/*
 * Draws a school with a clock tower, a flag and a path up to its door. The number of floors sets
 * the top of the wall, and the windows, tower and flag are placed from that top, while the ground
 * stays where it is. Pieces are joined from back to front.
 */
import type { Dice } from '../dice.ts'
import { disc, fade, line, path, rect } from '../shapes.ts'
import { cloud, tree } from './outdoors.ts'

const WALLS = [
  ['#FFF6EA', '#D9705F'],
  ['#F7F3EE', '#5B86C9'],
  ['#FFEFE3', '#B9695A'],
  ['#F4F6FA', '#4E8C8A'],
] as const

/** A school behind its trees. */
export function campus(dice: Dice) {
  const [sky, skyFill] = fade('#B5D8FF', '#F3F9FF')
  const [wall, roof] = dice.pick(WALLS)
  const floors = dice.pick([2, 3])
  // Two floors put the top at 178 and three at 136. The wall goes down to 270, so the grass from
  // 268 covers its foot.
  const top = 262 - floors * 42
  return [
    sky,
    rect(0, 0, 480, 360, skyFill),
    disc(dice.between(70, 130), 66, 24, '#FFF0C2'),
    cloud(dice.between(130, 190), 62, 0.8),
    cloud(dice.between(360, 420), 84, 1),
    path('M0 236C90 200 180 226 260 214S420 196 480 222V360H0Z', '#BFDDC6'),
    rect(66, top, 348, 270 - top, wall),
    rect(60, top - 10, 360, 12, roof, 3),
    windows(floors, top),
    clockTower(top, wall, roof),
    flag(top),
    path('M0 268H480V360H0Z', '#9CCB97'),
    path('M216 268H264L336 360H144Z', '#F3E7D5'),
    avenue(dice.pick(['#6FB37C', '#5FAA8E', '#86B964'])),
  ].join('')
}

function windows(floors: number, top: number) {
  const pane = (x: number, y: number) =>
    rect(x, y, 21, 24, '#9CC4EE', 2) + rect(x, y, 21, 8, '#fff', 2, 'opacity=".35"')
  // Places 4 and 5 would start at 212 and 245, inside the tower that stands from 200 to 280.
  const besideTheTower = [0, 1, 2, 3, 6, 7, 8, 9]
  return Array.from({ length: floors }, (_, floor) =>
    besideTheTower.map((place) => pane(80 + place * 33, top + 14 + floor * 42)).join(''),
  ).join('')
}

function clockTower(top: number, wall: string, roof: string) {
  // The tower starts 44 above the wall, and its height of 314 - top brings it to 270 for either
  // number of floors. The flagpole's height is reckoned in the same way.
  return [
    rect(200, top - 44, 80, 314 - top, wall),
    path(`M190 ${top - 42}L240 ${top - 78}L290 ${top - 42}Z`, roof),
    disc(240, top - 18, 17, '#fff', `stroke="${roof}" stroke-width="4"`),
    line(`M240 ${top - 18}v-9M240 ${top - 18}h7`, '#56606E', 3),
    rect(216, 218, 48, 52, '#7C5B4B', 4),
    rect(239, 220, 2, 50, '#fff', 0, 'opacity=".4"'),
    rect(206, 200, 68, 12, roof, 3),
  ].join('')
}

function flag(top: number) {
  return (
    rect(330, top - 66, 3, 270 - top + 66, '#A7B0BC') +
    path(`M333 ${top - 64}q14 -6 26 0t22 0v24q-12 6 -22 0t-26 0Z`, '#E8554A')
  )
}

function avenue(green: string) {
  // The outer trees are larger and stand a little lower than the inner ones, which gives the path
  // its depth.
  return [
    tree(52, 290, 1.05, green),
    tree(428, 290, 1.2, green),
    tree(118, 284, 0.6, green),
    tree(372, 282, 0.62, green),
  ].join('')
}
