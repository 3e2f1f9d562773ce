/*
 * Checks what `DialogFrame` does with the Tab key while it is open and while it leaves. Key events
 * made by a script don't move the focus by themselves, so a move seen here is the component's
 * doing.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref, Transition } from 'vue'
import DialogFrame from './DialogFrame.vue'

test('Tab goes round in a dialog, past what is disabled', () => {
  const draw = () => [true, false, false, true].map((disabled) => h('button', { disabled }))
  createApp(() => h(DialogFrame, draw)).mount(document.body.appendChild(document.createElement('div')))
  // The outer two of the four buttons are disabled, which leaves the second and the third.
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

test('Tab leads out of a dialog that is fading out', async () => {
  const isOpen = ref(true)
  const app = createApp(() =>
    h(Transition, { css: false, onLeave: (_, _done) => {} }, () => isOpen.value && h(DialogFrame)),
  )
  // Vue passes an error in a listener to this handler, so it is caught here.
  const onError = vi.fn()
  app.config.errorHandler = onError
  app.mount(document.body.appendChild(document.createElement('div')))
  // The dialog of the test above is still in the document; `:empty` passes over it, as it holds
  // buttons.
  const dialog = document.querySelector('[role=dialog]:empty')!
  isOpen.value = false
  await nextTick()
  expect(dialog.isConnected).toBe(true)
  const tab = new KeyboardEvent('keydown', { key: 'Tab', cancelable: true })
  dialog.dispatchEvent(tab)
  expect(onError).not.toHaveBeenCalled()
  expect(tab.defaultPrevented).toBe(false)
})
