/*
 * Checks where the keyboard focus goes while a drop-down panel is open and after it has gone. Both
 * pages are mounted in the document's body, because a detached element can't take the focus.
 */
import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import DropDown from './DropDown.vue'

test('behind the last control of the panel Tab goes on at the start of the bar', () => {
  const panel = h(DropDown, { isRequired: true }, () => [h('button', '语文'), h('button', '数学')])
  const page = [h('header', [h('button', '学科'), panel]), h('button', '在遮罩下')]
  createApp(() => page).mount(document.body.appendChild(document.createElement('div')))

  const [opener, chinese, maths] = document.querySelectorAll('button')
  const press = (from: HTMLElement) => {
    from.focus()
    // A dispatched Tab moves no focus by itself, so any move seen here is the component's doing.
    from.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }))
    return document.activeElement
  }
  expect(press(chinese!)).toBe(chinese) // the browser goes on by itself
  expect(press(maths!)).toBe(opener)
})

test('when the panel goes, the focus returns to the button that had opened it', async () => {
  const isOpen = ref(false)
  const page = () => [h('button', '学科'), isOpen.value && h(DropDown, { isRequired: true }, () => h('button', '语文'))]
  const root = document.body.appendChild(document.createElement('div'))
  createApp(page).mount(root)

  // Searched from `root`, since the buttons of the test above are still in the document.
  const opener = root.querySelector('button')!
  opener.focus()
  isOpen.value = true
  await nextTick()
  // Puts the focus inside the panel, so that closing it removes the focused element.
  root.querySelectorAll('button')[1]!.focus()
  isOpen.value = false
  await nextTick()
  expect(document.activeElement).toBe(opener)
})
