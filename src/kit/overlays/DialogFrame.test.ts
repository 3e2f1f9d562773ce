import { expect, test } from 'vitest'
import { createApp, h } from 'vue'
import DialogFrame from './DialogFrame.vue'

test('Tab goes round in a dialog, past what is disabled', () => {
  const draw = () => [true, false, false, true].map((disabled) => h('button', { disabled }))
  createApp(() => h(DialogFrame, draw)).mount(document.body.appendChild(document.createElement('div')))
  const [first, last] = [...document.querySelectorAll('button')].filter(({ disabled }) => !disabled)
  const press = (shiftKey: boolean) => {
    const options = { key: 'Tab', shiftKey, bubbles: true, cancelable: true }
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', options))
    return document.activeElement
  }
  expect(press(false)).toBe(first)
  expect(press(true)).toBe(last)
  expect(press(false)).toBe(first)
})
