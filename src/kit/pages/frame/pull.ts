import { ref } from 'vue'
import { isZoomed } from '../../browser/zoom'
import type { Page } from '../page'

/** How far the indicator comes down, in px, until letting go refreshes the page */
export const PULL = 56
const FURTHEST = 80
const SIDEWAYS = 8

/** The finger that pulls a page down. Its moves are only watched: scrolling never waits for them. */
export function usePull(page: Pick<Page, 'has' | 'refresh'>) {
  const distance = ref(0)
  /** In px from the top of the frame, the place from which the indicator comes down */
  const origin = ref(0)
  let from: Touch | undefined

  function start({ touches, target }: TouchEvent) {
    cancel()
    const canPull = !isZoomed.value && page.has('pullDown') && !isScrolled(target as Element)
    from = canPull ? touches[0] : undefined
  }

  function move({ touches: [touch], currentTarget }: TouchEvent) {
    if (!from || !touch) return
    const [x, y] = [Math.abs(touch.clientX - from.clientX), touch.clientY - from.clientY]
    if (!distance.value && x > Math.abs(y) + SIDEWAYS) from = undefined
    else if (y > 0) {
      if (!distance.value) origin.value = endOfBars(currentTarget as Element)
      distance.value = Math.min(y / 2, FURTHEST)
    } else distance.value = 0
  }

  function end() {
    if (distance.value >= PULL) void page.refresh()
    cancel()
  }

  function cancel() {
    from = undefined
    distance.value = 0
  }

  return { distance, origin, start, move, end, cancel }
}

/** Where the bars end that stay at the top of a scrolling box, one under the other. */
function endOfBars(box: Element) {
  const { left, width, top } = box.getBoundingClientRect()
  let end = top
  let bar = barAt(left + width / 2, end)
  while (bar) {
    end = Math.max(bar.getBoundingClientRect().bottom, end + 1)
    bar = barAt(left + width / 2, end)
  }
  return end - box.parentElement!.getBoundingClientRect().top
}

function barAt(x: number, y: number) {
  let element = document.elementFromPoint(x, y + 1)
  while (element && getComputedStyle(element).position !== 'sticky') element = element.parentElement
  return element
}

/** Whether the page, or a box in it that holds the element, is scrolled down. */
function isScrolled(element: Element | null): boolean {
  return element !== null && (element.scrollTop > 0 || isScrolled(element.parentElement))
}
