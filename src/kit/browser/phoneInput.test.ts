/*
 * Mounts an input with both `v-model` and `vPhone`, and edits it as a browser would. Comparing
 * `phone` with the input's own value shows that the model never keeps the uncleaned text, which
 * depends on the directive cleaning it first.
 */
import { beforeEach, expect, test } from 'vitest'
import { createApp, h, ref, vModelText, withDirectives } from 'vue'
import { vPhone } from './phoneInput'

const phone = ref('')
let input: HTMLInputElement

beforeEach(() => {
  phone.value = ''
  const onUpdate = { 'onUpdate:modelValue': (text: string) => (phone.value = text) }
  const field = () => withDirectives(h('input', onUpdate), [[vModelText, phone.value], [vPhone]])
  document.body.replaceChildren(document.createElement('div'))
  createApp(field).mount('div')
  input = document.querySelector('input')!
})

/** Puts a text in place of what is selected, as typing and pasting do. */
function enter(text: string, [from, to] = [input.value.length, input.value.length]) {
  // The directive remembers the old value at this event, so it has to come before the text
  // changes.
  input.dispatchEvent(new InputEvent('beforeinput'))
  input.setRangeText(text, from!, to!)
  input.setSelectionRange(from! + text.length, from! + text.length)
  input.dispatchEvent(new InputEvent('input'))
}

test.each([
  '139 1111 2222',
  '+86 139-1111-2222',
  '008613911112222',
  '１３９１１１１２２２２',
  '电话：13911112222',
  '13911112222 / 13800000001',
])('"%s" is pasted as the number', (text) => {
  enter(text)
  expect([phone.value, input.value]).toEqual(['13911112222', '13911112222'])
})

test('a full number takes no further digit, and a wrong one can be replaced where it stands', () => {
  enter('13911112222')
  // The twelfth digit is dropped and the old number restored. The caret goes back from 4 to 3, so
  // the second round meets the same state.
  for (const _ of [1, 2]) enter('5', [3, 3])
  expect([phone.value, input.value, input.selectionStart]).toEqual(['13911112222', '13911112222', 3])
  enter('5', [3, 4])
  expect([phone.value, input.selectionStart]).toEqual(['13951112222', 4])
})
