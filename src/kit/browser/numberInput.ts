import type { Directive } from 'vue'

/**
 * Makes a directive for an input of a number, or a component that holds one: nothing gets in but what `keep` leaves of
 * the text as people type, paste or fill it in. Such an input needs no `maxlength`, which would cut a pasted number
 * before it is cleaned: `length` limits what is kept.
 */
export function numberInput(keep: (text: string) => string, length = Number.POSITIVE_INFINITY): Directive<HTMLElement> {
  const clean = (text: string) => keep(text.normalize('NFKC')) // with "１３９" as "139"
  return {
    created(element) {
      let before = ''
      const inputOf = ({ target }: Event) => target as HTMLInputElement
      const remember = (event: Event) => {
        before = inputOf(event).value
      }

      // Both run before the model reads the input.
      element.addEventListener('beforeinput', remember, { capture: true })
      element.addEventListener('input', cleanInput, { capture: true })

      function cleanInput(event: Event) {
        if ((event as InputEvent).isComposing) return
        const input = inputOf(event)
        const cleaned = clean(input.value)
        // A full number takes no further character, wherever it is typed.
        const isFull = cleaned.length > length && before.length === length
        const number = isFull ? before : cleaned.slice(0, length)
        if (number === input.value) return
        const caret = clean(input.value.slice(0, input.selectionStart ?? undefined)).length - Number(isFull)
        input.value = number
        input.setSelectionRange(caret, caret)
      }
    },
  }
}

export const digits = (text: string) => text.replace(/\D/g, '')

/** Drops the unseen marks, too, that come along when people copy. */
export const withoutBlanks = (text: string) => text.replace(/[\s\p{Cf}]/gu, '')

/** For a code that comes by SMS */
export const vCode = numberInput(digits)
