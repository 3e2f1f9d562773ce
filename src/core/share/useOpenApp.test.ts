import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { onAppHide } from '@/kit/app'
import { loadAddress } from '@/kit/browser/hostPage'
import { openUrlAndWait } from '@/kit/phone/device'
import { useOpenApp } from './useOpenApp'

vi.mock('@/kit/app', async (original) => ({ ...(await original()), onAppHide: vi.fn(() => () => {}) }))
vi.mock('@/kit/browser/hostPage')
vi.mock('@/kit/phone/device', async (original) => ({ ...(await original()), openUrlAndWait: vi.fn() }))

afterEach(() => vi.useRealTimers())

test.each([
  ['nothing happens', 1],
  ['the app opens', 0],
  ['the page closes', 0],
])('when %s, two taps make one attempt and %i downloads', async (outcome, downloads) => {
  vi.useFakeTimers().clearAllMocks()
  const page = effectScope()
  const openApp = page.run(() => useOpenApp({ title: '' }))!
  await Promise.all([openApp('velmora://'), openApp('velmora://')])

  if (outcome === 'the app opens') vi.mocked(onAppHide).mock.lastCall?.[0]()
  if (outcome === 'the page closes') page.stop()
  vi.advanceTimersByTime(3000)
  expect(openUrlAndWait).toHaveBeenCalledOnce()
  expect(loadAddress).toHaveBeenCalledTimes(downloads)
})
