/*
 * Checks the label of the countdown under a fake clock, first for fixed remainders and then as
 * time runs out.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { DAY } from '@/core/format/time'
import { showOnPage } from '@/testing/onPage'
import TimeCountdown from './TimeCountdown.vue'

const NOW = 1_800_000_000

// Vitest runs the returned function after each test, which restores the real timers.
beforeEach(() => {
  vi.useFakeTimers({ now: NOW * 1000 })
  return () => vi.useRealTimers()
})

function show(seconds: number) {
  const countdown = ref(NOW + seconds)
  const { find, close } = showOnPage(() => h(TimeCountdown, { countdown: countdown.value }))
  onTestFinished(close)
  return { countdown, label: () => find('.until')?.textContent }
}

// From three days on, whole days are shown, rounded down: 4 days less an hour reads 3. Below that
// hours run past 24, as in 71:59:59.
it.each([
  [4 * DAY - 3600, '3天后下架'],
  [3 * DAY, '3天后下架'],
  [3 * DAY - 1, '71:59:59后下架'],
  [3661, '01:01:01后下架'],
  [0, undefined],
])('with %i seconds left reads %s', (seconds, label) => {
  expect(show(seconds).label()).toBe(label)
})

it('starts over for another instant, and goes when that is reached', async () => {
  const { countdown, label } = show(DAY)
  countdown.value = NOW + 5
  await nextTick()
  await vi.advanceTimersByTimeAsync(4000)
  expect(label()).toBe('00:00:01后下架')
  await vi.advanceTimersByTimeAsync(1000)
  // No timer may be left once the instant is reached.
  expect([label(), vi.getTimerCount()]).toEqual([undefined, 0])
})
