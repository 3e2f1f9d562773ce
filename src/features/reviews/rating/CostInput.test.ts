import { expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import CostInput from './CostInput.vue'

it.each([
  ['19.99', '19.99', 1999],
  ['3.14159', '3.14', 314],
  ['100000', '99999', 9_999_900],
  ['-5', '0', 0],
  ['abc', '0', 0],
  ['', '', 0],
])('leaves "%s" alone while it is typed, and then makes it "%s"', async (typed, corrected, fen) => {
  const onUpdate = vi.fn()
  const root = document.createElement('div')
  createApp(CostInput, { modelValue: 100, 'onUpdate:modelValue': onUpdate }).mount(root)
  const field = root.querySelector('input')!
  field.value = typed
  field.dispatchEvent(new Event('input'))
  await nextTick()
  expect([field.value, onUpdate.mock.lastCall]).toEqual([typed, [fen]])

  field.dispatchEvent(new Event('focusout', { bubbles: true }))
  await nextTick()
  expect(field.value).toBe(corrected)
})
