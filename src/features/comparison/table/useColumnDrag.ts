import { computed, ref } from 'vue'

// Offsets are px of a screen that is 375 wide, so that they hold on every screen.
const SCREEN = 375
const COLUMN = 120
/** Two columns fit beside the names of the rows, and so much of the third lies outside. */
const OVERHANG = 78
/** So near its end the strip goes the rest of the way. */
const SNAP = 8
/** In real px: smaller moves wait until they add up. */
const STEP = 8
/** A move is left to the page when this share of it is vertical. */
const STEEP = 0.8

interface Point {
  clientX: number
  clientY: number
}

/** Slides the columns sideways under a finger. */
export function useColumnDrag(columnCount: () => number) {
  const dragged = ref(0)
  const end = computed(() => (columnCount() < 3 ? 0 : -((columnCount() - 3) * COLUMN + OVERHANG)))
  /** 0 at rest, negative to the left. It follows when a column goes. */
  const offset = computed(() => Math.max(dragged.value, end.value))
  let touch: { x: number; y: number; scale: number; hasSlid: boolean } | undefined

  function dragStart({ clientX, clientY }: Point, screenWidth: number) {
    touch = { x: clientX, y: clientY, scale: SCREEN / screenWidth, hasSlid: false }
  }

  /** Whether the move belongs to the columns, so that the page must not scroll. Once they slide, all moves do. */
  function dragMove({ clientX, clientY }: Point) {
    if (!touch) return false
    const [x, y] = [clientX - touch.x, clientY - touch.y]
    if (!touch.hasSlid && Math.abs(y) > STEEP * Math.hypot(x, y)) return false
    if (Math.abs(x) >= STEP) {
      const wanted = Math.min(offset.value + x * touch.scale, 0)
      dragged.value = x < 0 && wanted < end.value + SNAP ? end.value : wanted
      touch = { ...touch, x: clientX, hasSlid: true }
    }
    return true
  }

  function dragEnd() {
    touch = undefined
  }

  return { offset, dragStart, dragMove, dragEnd, hasSlid: () => Boolean(touch?.hasSlid) }
}
