import { ref } from 'vue'

/** So long, in ms, a tap may still be meant for what lay there before: after the one that it repeats, or after a change. */
const DOUBLE_TAP = 300
/** Two taps of one finger land within so many px. */
const SPREAD = 30
/** After a finger has left, its tap arrives within so many ms. */
const TAP_DELAY = 50

/** Whether a tap is under way: what comes up meanwhile must not take its end away from the button. */
export const isPressing = ref(false)

/** Follows all taps, and takes out those that would hit what has just come up under the finger. */
export function followTaps() {
  let timer = 0
  addEventListener('pointerdown', () => {
    clearTimeout(timer)
    isPressing.value = true
  })
  for (const end of ['pointerup', 'pointercancel'])
    addEventListener(end, () => {
      timer = window.setTimeout(() => {
        isPressing.value = false
      }, TAP_DELAY)
    })
  addEventListener('click', dropMisledTap, { capture: true })
  new MutationObserver(noteArrivals).observe(document.body, { childList: true, subtree: true })
}

/** When what stands in the page has come up. A part brings all that is in it. */
const arrivals = new WeakMap<Node, number>()

function noteArrivals(changes: MutationRecord[]) {
  for (const { addedNodes } of changes) for (const node of addedNodes) arrivals.set(node, performance.now())
}

function arrivalOf(element: Element | null): number {
  return element ? Math.max(arrivals.get(element) ?? 0, arrivalOf(element.parentElement)) : 0
}

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, control: null as Element | null, label: '' }

function dropMisledTap(event: MouseEvent) {
  const { timeStamp: at, clientX: x, clientY: y, target, detail } = event
  if (!detail || !(target instanceof Element)) return // by keyboard or by script
  // A tap on a label counts once more for its field.
  const control = target.closest('label') ?? target.closest('button, a, input, [role]') ?? target
  const isRepeated = Math.hypot(x - last.x, y - last.y) < SPREAD
  // On a slow phone or network, whoever taps once more may do so just when the answer to the first tap comes up.
  const isTooSoon = at - Math.max(last.at, arrivalOf(control)) < DOUBLE_TAP
  if (isRepeated && isTooSoon && (control !== last.control || labelOf(control) !== last.label)) {
    event.preventDefault()
    event.stopImmediatePropagation()
  } else last = { at, x, y, control, label: labelOf(control) }
}

/** What a control says it does. A count beside that may change with each tap. */
const labelOf = (control: Element) => control.textContent.replace(/\d/g, '')
