/*
 * Mounts the three kinds of tab bar with the same two tabs and checks what they tell their parent
 * when tapped, and which tab bears the mark for new. `show` lays a test's props over the common
 * list and returns the first two buttons with the mock that records the changes.
 */
import { expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import KsOrderTabBar from './KsOrderTabBar.vue'
import KsTagTabBar from './KsTagTabBar.vue'
import KsUnderlineTabBar from './KsUnderlineTabBar.vue'

const views = { name: '浏览量', isNewShowIcon: 1 }
const deals = { name: '成交量', isNewShowIcon: 1 }

function show(bar: typeof KsOrderTabBar | typeof KsTagTabBar | typeof KsUnderlineTabBar, props = {}) {
  const onChange = vi.fn()
  const root = document.createElement('div')
  createApp(bar, { list: [views, deals], onChange, ...props }).mount(root)
  const [first, second] = root.querySelectorAll('button')
  // `second` is undefined at run time when a test hands in a single tab.
  return { onChange, first: first!, second: second! }
}

it('sorts by another key upwards first, and turns the order around with each further tap', () => {
  const { onChange, first, second } = show(KsOrderTabBar)
  // Two taps on each key give 0, then 1. The second key starts at 0 again and doesn't take over
  // the order of the first.
  for (const tab of [first, first, second, second]) tab.click()
  expect(onChange.mock.calls.flat()).toEqual([
    { tab: views, sortValue: 0 },
    { tab: views, sortValue: 1 },
    { tab: deals, sortValue: 0 },
    { tab: deals, sortValue: 1 },
  ])
})

it('never turns a key around that sorts one way only', () => {
  // With -1 no tab is chosen at the start. The second tap is the one that matters: a key without
  // `oneWay` would then report 1.
  const { onChange, first } = show(KsOrderTabBar, { list: [{ name: '热销', oneWay: true }], currTab: -1 })
  for (const tab of [first, first]) tab.click()
  expect(onChange.mock.calls.map(([{ sortValue }]) => sortValue)).toEqual([0, 0])
})

it.each([KsTagTabBar, KsUnderlineTabBar])('tells of a tap on another tab only', (bar) => {
  const { onChange, first, second } = show(bar, { currTab: 1 })
  // The second tab is chosen already, so its tap is silent. The first is reported once, and its
  // repeat is silent too.
  for (const tab of [second, first, first]) tab.click()
  expect(onChange.mock.calls).toEqual([[views]])
})

it('marks what is new until it is chosen', async () => {
  const { first, second } = show(KsUnderlineTabBar, { isShowIcon: true })
  // Both tabs are flagged as new, but the first is chosen at the start and so goes unmarked.
  expect([first.textContent, second.textContent]).toEqual([
    expect.not.stringContaining('新'),
    expect.stringContaining('新'),
  ])
  second.click()
  // Vue updates the page only after the click has been handled. The mark then moves: the first
  // tab, no longer chosen, shows it again.
  await nextTick()
  expect([first.textContent, second.textContent]).toEqual([
    expect.stringContaining('新'),
    expect.not.stringContaining('新'),
  ])
})
