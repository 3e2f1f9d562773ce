/*
 * Mounts the number box and works it as a user would, by its buttons or by typing, then compares
 * the field's text with the events in their order.
 */
import { expect, it, onTestFinished } from 'vitest'
import { nextTick } from 'vue'
import { showOnPage } from '@/testing/onPage'
import KsNumberBox from './KsNumberBox.vue'

function show(props: object) {
  const events: unknown[] = []
  const { find, close } = showOnPage(KsNumberBox, {
    min: 1,
    max: 10_000,
    ...props,
    onChange: (count: number) => events.push(count),
    onInput: () => events.push('input'),
    onBlur: () => events.push('blur'),
  })
  onTestFinished(close)
  return { events, find, field: find<HTMLInputElement>('input')! }
}

// At a limit or when disabled nothing is reported. In floating point 0.2 + 0.1 gives
// 0.30000000000000004, yet the field must read 0.3.
it.each([
  [{ value: 1 }, '增加', '2', [2]],
  [{ value: 1 }, '减少', '1', []],
  [{ value: 10_000 }, '增加', '10000', []],
  [{ value: 5, disabled: true }, '减少', '5', []],
  [{ value: 0.2, min: 0, step: 0.1 }, '增加', '0.3', [0]],
])('steps within its limits: %j, %s', async (props, button, shown, reported) => {
  const { events, find, field } = show(props)
  find(`[aria-label=${button}]`)!.click()
  await nextTick()
  expect([field.value, events]).toEqual([shown, reported])
})

it.each([
  ['12', 12],
  ['99999', 10_000],
  ['0', 1],
  ['2.7', 2],
  ['', 1],
  ['-', 1],
])('settles the typed "%s" as %i when the field is left', async (typed, count) => {
  // No row settles at 3, so each must report a change.
  const { events, field } = show({ value: 3 })
  field.value = typed
  // Setting the value from code fires no event, so it is sent by hand; the count is reported only
  // after the blur.
  field.dispatchEvent(new Event('input'))
  await nextTick()
  field.dispatchEvent(new Event('blur'))
  await nextTick()
  expect([field.value, events]).toEqual([String(count), ['input', 'blur', count]])
})
