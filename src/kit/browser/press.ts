import type { Directive } from 'vue'

/**
 * For a button beside an input: runs the function on a tap and leaves the focus in the input. Otherwise the keyboard
 * would go during the tap, and the button would move away from under the finger.
 */
export const vPress: Directive<HTMLElement, () => void> = {
  mounted(element, { value: act }) {
    element.addEventListener('pointerdown', (event) => event.preventDefault())
    element.addEventListener('click', () => act())
  },
}

const LONG_PRESS = 500
/** A resting finger moves by up to so many px. */
const TREMBLE = 10

/**
 * Runs the function when a finger or the mouse rests on the element, in place of the browser's own menu. By keyboard
 * Enter does so, unless the element is a button, which has a use for that.
 */
export const vLongPress: Directive<HTMLElement, () => void> = {
  mounted(element, { value: act }) {
    let start = { x: 0, y: 0 }
    let timer = 0
    let hasActed = false
    const stop = () => clearTimeout(timer)

    if (!(element instanceof HTMLButtonElement)) {
      element.tabIndex = 0
      element.addEventListener('keydown', ({ key, target }) => key === 'Enter' && target === element && act())
    }
    element.style.setProperty('-webkit-touch-callout', 'none')
    element.addEventListener('contextmenu', (event) => event.preventDefault())
    element.addEventListener('pointerdown', ({ x, y }) => {
      stop()
      start = { x, y }
      hasActed = false
      timer = window.setTimeout(() => {
        hasActed = true
        act()
      }, LONG_PRESS)
    })
    element.addEventListener('pointermove', ({ x, y }) => Math.hypot(x - start.x, y - start.y) > TREMBLE && stop())
    for (const end of ['pointerup', 'pointercancel', 'pointerleave']) element.addEventListener(end, stop)
    // Otherwise lifting the finger would tap whatever the press has opened under it.
    element.addEventListener('touchend', (event) => hasActed && event.cancelable && event.preventDefault())
  },
}
