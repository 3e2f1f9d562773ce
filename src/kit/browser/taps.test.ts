import { expect, test, vi } from 'vitest'
import { followTaps } from './taps'

followTaps()
let clock = 0
vi.spyOn(performance, 'now').mockImplementation(() => clock)

test.each<[string, (button: HTMLElement) => unknown, number, boolean]>([
  ['the same button', () => {}, 100, true],
  ['a button that now counts one more', (button) => (button.textContent = '赞 2'), 100, true],
  ['a button that now does something else', (button) => (button.textContent = '完成'), 100, false],
  ['what has come up in its place', (button) => button.replaceWith(other()), 100, false],
  ['what has come up in its place a while ago', (button) => button.replaceWith(other()), 400, true],
])('the second tap on %s', (_, change, pause, counts) => {
  const { onTap, tapAt } = showButton()
  clock += 10_000
  tapAt(clock)
  change(document.querySelector('button')!)
  tapAt(clock + pause)
  expect(onTap).toHaveBeenCalledTimes(counts ? 2 : 1)
})

test.each([
  [100, 1],
  [400, 2],
])('a tap that is repeated %i ms after a slow answer has come up', async (pause, taps) => {
  const { onTap, tapAt } = showButton()
  clock += 10_000
  tapAt(clock)
  clock += 5000
  document.querySelector('button')!.replaceWith(other())
  await Promise.resolve()
  tapAt(clock + pause)
  expect(onTap).toHaveBeenCalledTimes(taps)
})

function showButton() {
  const onTap = vi.fn()
  document.body.innerHTML = '<button>赞 1</button>'
  document.body.onclick = onTap
  const tapAt = (timeStamp: number) => {
    const tap = new MouseEvent('click', { bubbles: true, detail: 1, clientX: 50, clientY: 50 })
    Object.defineProperty(tap, 'timeStamp', { value: timeStamp })
    document.body.firstElementChild!.dispatchEvent(tap)
  }
  return { onTap, tapAt }
}

function other() {
  const button = document.createElement('button')
  button.textContent = '确定'
  return button
}
