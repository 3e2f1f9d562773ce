/*
 * Runs the link opener inside an effect scope that plays the page, so that stopping the scope
 * counts as closing it. Each case sends two taps together, lets its event happen, and moves the
 * clock on by the three seconds of patience before it counts attempts and downloads.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { type EffectScope, effectScope } from 'vue'
import { onAppHide } from '@/kit/app'
import { loadAddress } from '@/kit/browser/hostPage'
import { openUrlAndWait } from '@/kit/phone/device'
import { useOpenApp } from './useOpenApp'

vi.mock('@/kit/app', async (original) => ({ ...(await original()), onAppHide: vi.fn(() => () => {}) }))
vi.mock('@/kit/browser/hostPage')
vi.mock('@/kit/phone/device', async (original) => ({ ...(await original()), openUrlAndWait: vi.fn() }))

afterEach(() => vi.useRealTimers())

const setFocus = (isFocused: boolean) => dispatchEvent(new Event(isFocused ? 'focus' : 'blur'))

test.each<[string, number, (page: EffectScope) => unknown]>([
  ['nothing happens', 1, () => {}],
  ['the app opens', 0, () => vi.mocked(onAppHide).mock.lastCall?.[0]()],
  ['the page closes', 0, (page) => page.stop()],
  [
    'the browser first asks, and then stays',
    1,
    () => {
      // The 5000 ms without focus exceed the patience of 3000, so a countdown that ran on
      // meanwhile would fail the check below.
      setFocus(false)
      vi.advanceTimersByTime(5000)
      setFocus(true)
      expect(loadAddress, 'while it asks').not.toHaveBeenCalled()
    },
  ],
])('when %s, two taps make one attempt and %i downloads', async (_, downloads, happen) => {
  vi.useFakeTimers().clearAllMocks()
  const page = effectScope()
  const openApp = page.run(() => useOpenApp({ title: '' }))!
  // The first call sets isTrying before it awaits, so the second returns at once.
  await Promise.all([openApp('velmora://'), openApp('velmora://')])

  happen(page)
  vi.advanceTimersByTime(3000)
  expect(openUrlAndWait).toHaveBeenCalledOnce()
  expect(loadAddress).toHaveBeenCalledTimes(downloads)
})
