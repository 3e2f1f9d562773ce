/*
 * Taps twice on one spot, changes the page in between, and counts the taps that get through to the
 * body. `followTaps` runs once for all tests, so its memory of the last tap outlives each of them.
 * Faked times stand for the pauses, and no test really waits.
 */
import { expect, test, vi } from 'vitest'
import { followTaps } from './taps'

followTaps()
let clock = 0
vi.spyOn(performance, 'now').mockImplementation(() => clock)

test.each<[string, (button: HTMLElement) => unknown, number, boolean]>([
  ['the same button', () => {}, 100, true],
  ['a button that now counts one more', (button) => (button.textContent = '赞 2'), 100, true],
  ['a button that now does something else', (button) => (button.textContent = '完成'), 100, false],
  ['a button that has opened something', (button) => (button.ariaExpanded = 'true'), 100, false],
  ['what has come up in its place', (button) => button.replaceWith(other()), 100, false],
  ['what has come up in its place a while ago', (button) => button.replaceWith(other()), 400, true],
])('the second tap on %s', (_, change, pause, counts) => {
  const { onTap, tapAt } = showButton()
  // Moves far beyond the 300 ms in which the previous test's last tap would still count.
  clock += 10_000
  tapAt(clock)
  change(document.querySelector('button')!)
  tapAt(clock + pause)
  expect(onTap).toHaveBeenCalledTimes(counts ? 2 : 1)
})

test.each([
  ['a slow answer has come up', 100, 1],
  ['a slow answer has come up', 400, 2],
  ['the page below has come back', 100, 1],
  ['the page below has come back', 400, 2],
])('a tap that is repeated when %s %i ms ago', async (event, pause, taps) => {
  const { onTap, tapAt } = showButton()
  const below = other()
  below.inert = true
  document.body.append(below)
  clock += 10_000
  tapAt(clock)
  // Lets the observer note the first button now. The new arrival is noted 5000 ms later, so a tap
  // 100 ms after it is dropped though the first tap is long past.
  await Promise.resolve()
  clock += 5000
  if (event === 'the page below has come back') {
    document.querySelector('button')!.remove()
    below.inert = false
  } else document.querySelector('button')!.replaceWith(other())
  await Promise.resolve()
  tapAt(clock + pause)
  expect(onTap).toHaveBeenCalledTimes(taps)
})

test('the second tap gives no focus to a field that has come up in its place', () => {
  const { tapAt } = showButton()
  clock += 10_000
  const takesFocus = () => document.body.firstElementChild!.dispatchEvent(tapEvent('mousedown', clock + 100))
  tapAt(clock)
  expect(takesFocus()).toBe(true)
  document.querySelector('button')!.replaceWith(document.createElement('input'))
  // `dispatchEvent` answers false once the default action, here taking the focus, is prevented.
  expect(takesFocus()).toBe(false)
})

function showButton() {
  const onTap = vi.fn()
  document.body.innerHTML = '<button>赞 1</button>'
  document.body.onclick = onTap
  const tapAt = (timeStamp: number) => document.body.firstElementChild!.dispatchEvent(tapEvent('click', timeStamp))
  return { onTap, tapAt }
}

function tapEvent(part: 'mousedown' | 'click', timeStamp: number) {
  // A `detail` of 0 would pass for a click by keyboard or script, which is let through unchecked.
  const event = new MouseEvent(part, { bubbles: true, cancelable: true, detail: 1, clientX: 50, clientY: 50 })
  // An event's own `timeStamp` can't be assigned, so a property of the same name covers it.
  Object.defineProperty(event, 'timeStamp', { value: timeStamp })
  return event
}

function other() {
  const button = document.createElement('button')
  button.textContent = '确定'
  return button
}
