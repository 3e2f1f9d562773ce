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
  for (const part of ['mousedown', 'click'] as const) addEventListener(part, dropMisledTap, { capture: true })
  new MutationObserver(noteArrivals).observe(document.body, {
    childList: true,
    subtree: true,
    attributeFilter: ['inert'], // goes from a page to which the user comes back
  })
}

/** When what stands in the page has come up. A part brings all that is in it. */
const arrivals = new WeakMap<Node, number>()

function noteArrivals(changes: MutationRecord[]) {
  for (const { type, target, addedNodes } of changes)
    for (const node of type === 'attributes' ? [target] : addedNodes) arrivals.set(node, performance.now())
}

function arrivalOf(element: Element | null): number {
  return element ? Math.max(arrivals.get(element) ?? 0, arrivalOf(element.parentElement)) : 0
}

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, control: null as Element | null, state: '' }

function dropMisledTap(event: MouseEvent) {
  const { timeStamp: at, clientX: x, clientY: y, target, detail, type } = event
  if (!detail || !(target instanceof Element)) return // by keyboard or by script
  // A tap on a label counts once more for its field.
  const control = target.closest('label') ?? target.closest('button, a, input, [role]') ?? target
  const state = stateOf(control)
  const isRepeated = Math.hypot(x - last.x, y - last.y) < SPREAD
  // On a slow phone or network, whoever taps once more may do so just when the answer to the first tap comes up.
  const isTooSoon = at - Math.max(last.at, arrivalOf(control)) < DOUBLE_TAP
  const isMisled = isRepeated && isTooSoon && (control !== last.control || state !== last.state)
  if (isMisled) event.preventDefault()
  if (type === 'mousedown') return // by which a field would take the focus
  if (isMisled) event.stopImmediatePropagation()
  else last = { at, x, y, control, state }
}

/** What a control says it does, and whether it has opened something. A count beside that may change with each tap. */
const stateOf = (control: Element) => `${control.ariaExpanded} ${control.textContent.replace(/\d/g, '')}`
