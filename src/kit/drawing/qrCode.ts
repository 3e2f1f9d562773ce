import { encode } from 'uqr'

/** The dark dots of a text's QR code as an SVG path, on a square of `size` dots that includes a light border. */
export function qrCode(text: string): { size: number; path: string } {
  const { data, size } = encode(text, { ecc: 'H' })
  const dots = data.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])))
  return { size, path: dots.join('') }
}
