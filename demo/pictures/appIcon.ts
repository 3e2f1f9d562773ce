/*
 * Draws a square app icon from its name alone: an emoji object on a shaded ground, with a soft
 * white glow whose place the dice choose.
 */
import type { Dice } from './dice.ts'
import { disc, fade, rect, svg, thing } from './shapes.ts'

const GROUNDS: Partial<Record<string, [from: string, to: string]>> = {
  blue: ['#6FB1FF', '#2F7BF0'],
  sky: ['#D6ECFF', '#9CCBFF'],
  navy: ['#4D66B3', '#25346E'],
  green: ['#7AD6B0', '#2AA37F'],
  mint: ['#E2F8EC', '#A9E4C6'],
  yellow: ['#FFE58F', '#FFBE3D'],
  cream: ['#FFF6E0', '#FFDFA8'],
  orange: ['#FFBE85', '#F9803F'],
  rose: ['#FFD9DD', '#FCA3AE'],
  violet: ['#B7B2F7', '#7470D6'],
}

/** The name is an object of the emoji set and the colour behind it, such as "owl-navy". */
export function appIcon(dice: Dice, name: string) {
  // The first group is greedy, so the split falls at the last dash: "teddy-bear-navy" gives
  // "teddy-bear" and "navy".
  const [, object, colour = ''] = name.match(/^(.+)-(\w+)$/) ?? []
  const tones = GROUNDS[colour]
  // A name without a dash or with an unlisted colour yields undefined, which callers must handle.
  if (!object || !tones) return
  const [fading, ground] = fade(...tones, true)
  const glow = dice.pick([
    disc(96, 96, 74, '#fff', 'opacity=".28"'),
    disc(96, 250, 124, '#fff', 'opacity=".26"'),
    disc(20, 16, 104, '#fff', 'opacity=".2"'),
  ])
  return svg(192, 192, fading, rect(0, 0, 192, 192, ground), glow, thing(object, 96, 96, 120, 0, true))
}
