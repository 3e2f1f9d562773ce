/*
 * Embeds the logo file in SVG markup, alone or with the name beside it, so that a picture needs no
 * other file.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { text } from '../shapes.ts'

export const BLUE = '#3188FF'

/**
 * Read once on import, so a missing file breaks each module that imports this one.
 */
const LOGO = readFileSync(join(import.meta.dirname, '../../../public/static/logo.png'), 'base64')

/** The app's own logo, as its splash shows it. */
export const sign = (x: number, y: number, size: number) =>
  `<image x="${x}" y="${y}" width="${size}" height="${size}" href="data:image/png;base64,${LOGO}"/>`

export function wordmark(x: number, y: number, height: number, colour: string) {
  // All measures follow the height: at 56 the words start about 68 to the right, at a size of
  // about 38.
  const words = text('Velmora', x + height * 1.22, y + height * 0.74, height * 0.68, colour, 'font-weight="700"')
  return sign(x, y, height) + words
}
