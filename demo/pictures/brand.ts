/*
 * Builds the app's sign and its wordmark as SVG fragments, to be placed inside a larger picture.
 */
import { fade, line, path, rect, text } from './shapes.ts'

export const BLUE = '#3188FF'

/** The app's sign, in a square of 96. */
export function sign(x: number, y: number, size: number) {
  const [fading, ground] = fade('#6DB1FF', BLUE)
  // Coordinates are in the square of 96; the group below scales them, so a size of 48 halves each
  // one.
  const sprout = [
    path('M45 62C29 62 19 50 18 35C35 33 46 44 45 62Z', '#fff'),
    path('M51 60C48 40 60 25 78 24C81 44 69 59 51 60Z', '#fff'),
    line('M48 74V62C50 54 55 47 63 40', '#fff', 5),
    line('M47 62C43 54 38 48 31 44', '#8CC0FF', 3),
    line('M52 57C56 49 61 43 68 37', '#8CC0FF', 3),
  ]
  return `${fading}<g transform="translate(${x} ${y}) scale(${size / 96})">${rect(0, 0, 96, 96, ground, 22)}${sprout.join('')}</g>`
}

export function wordmark(x: number, y: number, height: number, colour: string) {
  // The sign takes one height in width, so the text starts 0.22 heights after it. At height 100 it
  // stands at x + 122 with size 68.
  const words = text('Velmora', x + height * 1.22, y + height * 0.74, height * 0.68, colour, 'font-weight="700"')
  return sign(x, y, height) + words
}
