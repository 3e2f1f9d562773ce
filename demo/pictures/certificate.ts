/*
 * Draws a framed paper with a title, grey lines for text and a tilted stamp that marks it as a
 * sample.
 */
import type { Dice } from './dice.ts'
import { disc, line, rect, svg, text } from './shapes.ts'

const COVERS = ['#9E3B3B', '#2C5FA8', '#2B7260', '#6A4A8C']

/** A sample of an official paper. */
export function certificate(dice: Dice, title: string) {
  const colour = dice.pick(COVERS)
  // Lines start at 48 and end between 228 and 348, inside the paper's right edge at 404.
  const rows = [150, 182, 214, 246].map((y) => line(`M48 ${y}h${dice.between(180, 300)}`, '#D3D8E2', 6))
  const stamp = `<g transform="rotate(-14 350 220)">${disc(350, 220, 40, 'none', 'stroke="#E8554A" stroke-width="4"')}${text('样本', 350, 229, 26, '#E8554A', 'font-weight="700" text-anchor="middle"')}</g>`
  // The title shrinks to fit: 12 letters get size 30, while 10 or fewer stay at the limit of 34.
  return svg(
    420,
    300,
    rect(0, 0, 420, 300, '#EEF2F8'),
    rect(16, 16, 388, 268, '#fff', 10),
    rect(16, 16, 388, 12, colour, 6),
    text(title, 210, 96, Math.min(34, 360 / title.length), colour, 'font-weight="700" text-anchor="middle"'),
    ...rows,
    stamp,
  )
}
