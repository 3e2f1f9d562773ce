/*
 * Checks that `KsDownLoad` offers the app to a reader who leaves after 2 s, but not after 4 s. The
 * `onAppHide` listeners are collected and called by hand in place of a real page change.
 */
import { expect, test, vi } from 'vitest'
import { onAppHide } from '@/kit/app'
import { writeSessionText } from '@/kit/io/storage'
import { showOnPage } from '@/testing/onPage'
import KsDownLoad from './KsDownLoad.vue'

vi.mock('@/kit/app', { spy: true })
vi.mock('@/kit/browser/hostPage')

test.each([
  ['2 s', 2000, '打开App'],
  ['4 s', 4000, ''],
])('a reader who leaves the page after %s is offered the app on the return: "%s"', async (_, delay, offered) => {
  vi.useFakeTimers()
  writeSessionText('device', 'web')
  const leave: (() => void)[] = []
  vi.mocked(onAppHide).mockImplementation((listener) => {
    leave.push(listener)
    return () => void leave.splice(0)
  })
  const page = showOnPage(KsDownLoad)
  await vi.advanceTimersByTimeAsync(delay)
  for (const listener of leave) listener()
  // Advancing by 0 ms lets pending promises finish, so that the dialog is rendered before it is
  // read.
  await vi.advanceTimersByTimeAsync(0)
  expect(page.dialog()).toBe(offered)
})
