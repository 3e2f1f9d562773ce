import { savePicture } from '../phone/media'

export type Pen = CanvasRenderingContext2D

const newPen = () => document.createElement('canvas').getContext('2d')!

let ruler: Pen | undefined

/** The width of one line in px, in a font such as "bold 14px sans-serif". */
export function textWidth(text: string, font: string): number {
  ruler ??= newPen()
  ruler.font = font
  return ruler.measureText(text).width
}

interface Sheet {
  width: number
  height: number
  /** Pixels of the file for each unit of the drawing */
  scale: number
}

/** Draws on a white sheet, and answers the path of a temporary picture file. */
export function drawPicture({ width, height, scale }: Sheet, draw: (pen: Pen) => void): Promise<string> {
  const pen = newPen()
  pen.canvas.width = width * scale
  pen.canvas.height = height * scale
  pen.scale(scale, scale)
  draw(pen)
  return savePicture(pen.canvas, pen.canvas.width, pen.canvas.height, 0.92)
}
