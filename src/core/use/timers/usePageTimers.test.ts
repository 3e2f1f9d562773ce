/*
 * Drives the timers on a faked clock inside an effect scope that plays the page, and counts the
 * timers left over at the end.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { usePageTimers } from './usePageTimers'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('ends all timers with the page', async () => {
  const page = effectScope()
  const { after, every, until } = page.run(usePageTimers)!
  const calls: string[] = []
  after(500, () => calls.push('after'))
  every(200, () => calls.push('every'))
  until(() => calls.length > 2).then(() => calls.push('until'))
  // By 450 ms `every` has fired at 200 and 400, `after` is due at 500, and `until` has seen two
  // calls where it needs three.
  await vi.advanceTimersByTimeAsync(450)
  page.stop()
  await vi.advanceTimersByTimeAsync(1000)
  expect(calls).toEqual(['every', 'every'])
  expect(vi.getTimerCount()).toBe(0)
})

it('waits until something holds', async () => {
  const { until } = effectScope().run(usePageTimers)!
  let isSignedIn = false
  const ready = vi.fn()
  until(() => isSignedIn).then(ready)
  // The checks at 0, 100, 200 and 300 ms fail; the one at 400 ms resolves and clears the interval.
  await vi.advanceTimersByTimeAsync(300)
  expect(ready).not.toHaveBeenCalled()
  isSignedIn = true
  await vi.advanceTimersByTimeAsync(100)
  expect(ready).toHaveBeenCalledOnce()
  expect(vi.getTimerCount()).toBe(0)
})
