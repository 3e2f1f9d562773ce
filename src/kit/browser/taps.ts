import { ref } from 'vue'

/** So long, in ms, a second tap may still be meant for what the first one has hit. */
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
}

let last = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, control: null as Element | null, label: '' }

function dropMisledTap(event: MouseEvent) {
  const { timeStamp: at, clientX: x, clientY: y, target, detail } = event
  if (!detail || !(target instanceof Element)) return // by keyboard or by script
  // A tap on a label counts once more for its field.
  const control = target.closest('label') ?? target.closest('button, a, input, [role]') ?? target
  const isSecond = at - last.at < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < SPREAD
  if (isSecond && (control !== last.control || labelOf(control) !== last.label)) {
    event.preventDefault()
    event.stopImmediatePropagation()
  } else last = { at, x, y, control, label: labelOf(control) }
}

/** What a control says it does. A count beside that may change with each tap. */
const labelOf = (control: Element) => control.textContent.replace(/\d/g, '')
