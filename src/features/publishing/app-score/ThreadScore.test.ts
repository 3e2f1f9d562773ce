/*
 * Mounts the score form through `rate`, which can also type an amount, and compares the field's
 * text with what `onChange` is told. Costs are told in hundredths of the shown amount, so "15.5"
 * arrives as 1550.
 */
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { showOnPage } from '@/testing/onPage'
import ThreadScore from './ThreadScore.vue'

async function rate(props: object, typed?: string) {
  const onChange = vi.fn()
  const root: HTMLElement = showOnPage(ThreadScore, { ...props, onChange }).view.$el
  const field = root.querySelector('input')!
  // An empty string is typed as well; only an absent argument leaves the field as it was mounted.
  if (typed !== undefined) {
    field.value = typed
    field.dispatchEvent(new Event('input'))
  }
  await nextTick()
  return { root, field, onChange, buttons: [...root.querySelectorAll<HTMLElement>('.buttons button')] }
}

it.each([
  ['15.5', '￥15.5', 1550],
  ['￥19.99', '￥19.99', 1999],
  ['￥15.0', '￥15.0', 1500],
  ['05', '￥5', 500],
  ['-5', '0', 0],
  ['abc', '0', 0],
  ['', '0', 0],
])('takes the amount "%s" as "%s"', async (typed, shown, cost) => {
  const { field, onChange } = await rate({ showBtn: 0, star: 8, cost: 100 }, typed)
  expect(field.value).toBe(shown)
  expect(onChange).toHaveBeenLastCalledWith({ star: 8, cost })
})

it('tells with "确定" exactly what it began with, and after "重置" nothing', async () => {
  const { root, field, onChange, buttons } = await rate({ star: 7, cost: 1999 })
  expect([root.textContent.includes('还行'), field.value]).toEqual([true, '￥19.99'])
  buttons[1]!.click()
  expect(onChange).toHaveBeenLastCalledWith({ star: 7, cost: 1999 })
  // The first button resets and the second tells, so the last call carries zeros while the field
  // is empty.
  buttons[0]!.click()
  await nextTick()
  buttons[1]!.click()
  expect([field.value, onChange.mock.lastCall]).toEqual(['', [{ star: 0, cost: 0 }]])
})
