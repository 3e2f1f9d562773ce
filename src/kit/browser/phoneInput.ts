import type { Directive } from 'vue'

export const PHONE_LENGTH = 11

/** The digits of a mobile number as people type, paste or fill it in: "+86 139 1111 2222". No number begins with 86. */
const phoneDigits = (text: string) =>
  text
    .normalize('NFKC')
    .replace(/\D/g, '')
    .replace(/^(00)?86/, '')

/**
 * For an input of a mobile number, or a component that holds one: nothing but the number gets in. It needs no
 * `maxlength`, which would cut a pasted number before it is cleaned.
 */
export const vPhone: Directive<HTMLElement> = {
  created(element) {
    let before = ''
    const inputOf = ({ target }: Event) => target as HTMLInputElement
    const remember = (event: Event) => {
      before = inputOf(event).value
    }

    // Both run before the model reads the input.
    element.addEventListener('beforeinput', remember, { capture: true })
    element.addEventListener('input', clean, { capture: true })

    function clean(event: Event) {
      if ((event as InputEvent).isComposing) return
      const input = inputOf(event)
      const digits = phoneDigits(input.value)
      // A full number takes no further digit, wherever it is typed.
      const isFull = digits.length > PHONE_LENGTH && before.length === PHONE_LENGTH
      const number = isFull ? before : digits.slice(0, PHONE_LENGTH)
      if (number === input.value) return
      const caret = phoneDigits(input.value.slice(0, input.selectionStart ?? undefined)).length - Number(isFull)
      input.value = number
      input.setSelectionRange(caret, caret)
    }
  },
}
