import type { Point } from './square'

/** The middle between the fingers, and how far they are from it */
function gripOf(fingers: Point[]) {
  const mean = (read: (finger: Point) => number) =>
    fingers.reduce((sum, finger) => sum + read(finger), 0) / fingers.length
  const middle = { x: mean(({ x }) => x), y: mean(({ y }) => y) }
  return { middle, reach: mean(({ x, y }) => Math.hypot(x - middle.x, y - middle.y)) }
}

/** Follows one finger or the mouse that drags an element, and two fingers that zoom it. Positions are on the screen. */
export function usePinch(onMove: (from: Point, to: Point, zoom: number) => void) {
  const fingers = new Map<number, Point>()

  function press(event: PointerEvent) {
    if (event.button) return
    const element = event.currentTarget as Element
    element.setPointerCapture(event.pointerId)
    fingers.set(event.pointerId, event)
  }

  function drag(event: PointerEvent) {
    if (!fingers.has(event.pointerId)) return
    const before = gripOf([...fingers.values()])
    fingers.set(event.pointerId, event)
    const after = gripOf([...fingers.values()])
    onMove(before.middle, after.middle, after.reach / before.reach || 1) // one finger has no reach
  }

  const release = ({ pointerId }: PointerEvent) => void fingers.delete(pointerId)

  return { press, drag, release }
}
