import type { Square } from '@/kit/phone/media'

export interface Size {
  width: number
  height: number
}

export interface Point {
  x: number
  y: number
}

/** The pixels across a cropped picture. The user can't zoom in further than that. */
export const CROPPED_SIZE = 260

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** The middle of a picture, as much as fits */
export function middleSquare({ width, height }: Size): Square {
  const side = Math.min(width, height)
  return { left: (width - side) / 2, top: (height - side) / 2, side }
}

/**
 * The part of the picture that the frame shows after a move: what lay at `from` lies at `to`, `zoom` times as large. The
 * picture fills the frame in any case. Points are in parts of the frame: its middle is at 0.5, 0.5.
 */
export function moveSquare(square: Square, { width, height }: Size, from: Point, to: Point, zoom: number): Square {
  const largest = Math.min(width, height)
  const side = clamp(square.side / zoom, Math.min(CROPPED_SIZE, largest), largest)
  return {
    left: clamp(square.left + from.x * square.side - to.x * side, 0, width - side),
    top: clamp(square.top + from.y * square.side - to.y * side, 0, height - side),
    side,
  }
}
