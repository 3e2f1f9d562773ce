import { ref } from 'vue'
import type { Page } from '../page'

/** How far the indicator comes down, in px, until letting go refreshes the page */
export const PULL = 56
const FURTHEST = 80
const SIDEWAYS = 8

/** The finger that pulls a page down. Its moves are only watched: scrolling never waits for them. */
export function usePull(page: Pick<Page, 'has' | 'refresh'>) {
  const distance = ref(0)
  let from: Touch | undefined

  function start({ touches, target }: TouchEvent) {
    const canPull = touches.length === 1 && page.has('pullDown') && !isScrolled(target as Element)
    from = canPull ? touches[0] : undefined
  }

  function move({ touches: [touch] }: TouchEvent) {
    if (!from || !touch) return
    const [x, y] = [Math.abs(touch.clientX - from.clientX), touch.clientY - from.clientY]
    if (!distance.value && x > Math.abs(y) + SIDEWAYS) from = undefined
    else distance.value = Math.min(Math.max(y / 2, 0), FURTHEST)
  }

  function end() {
    if (distance.value >= PULL) void page.refresh()
    cancel()
  }

  function cancel() {
    from = undefined
    distance.value = 0
  }

  return { distance, start, move, end, cancel }
}

/** Whether the page, or a box in it that holds the element, is scrolled down. */
function isScrolled(element: Element | null): boolean {
  return element !== null && (element.scrollTop > 0 || isScrolled(element.parentElement))
}
