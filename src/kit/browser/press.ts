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
