/*
 * Lets a countdown run out on a faked clock, then moves its deadline and checks that it counts
 * again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { useOnPage } from '@/testing/onPage'
import { useCountdownTo } from './useCountdown'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 5) }))
afterEach(() => void vi.useRealTimers())

test('a new deadline starts the count anew, also one that is as far away as the last was', async () => {
  const inAMinute = () => Date.now() / 1000 + 60
  const deadline = ref(inAMinute())
  const left = useOnPage(() => useCountdownTo(() => deadline.value))
  await vi.advanceTimersByTimeAsync(90_000)
  expect(left.value).toBe(0)

  // The first deadline is 30 seconds past by now. The distance is 60 again, so only the changed
  // instant makes the watch fire.
  deadline.value = inAMinute()
  await vi.advanceTimersByTimeAsync(1000)
  expect(left.value).toBe(59)
})
