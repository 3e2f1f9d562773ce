/*
 * Checks both ways from a browser into the app by the addresses handed to a mocked device module.
 */
import { expect, test, vi } from 'vitest'
import { openUrl, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'
import { openIosApp } from './appAttempt'

vi.mock('@/kit/phone/device', async (original) => {
  // One mock serves both openers, so every address lands in one list.
  const openUrl = vi.fn()
  return { ...(await original<object>()), userAgent: vi.fn(), openUrl, openUrlAndWait: openUrl }
})

test('the app opens by its link in Safari, elsewhere by its scheme with the store behind it', async () => {
  vi.useFakeTimers()
  const opened = () => vi.mocked(openUrl).mock.calls.splice(0).flat()
  vi.mocked(userAgent).mockReturnValue('iPhone Safari')
  openIosApp('/mine/person?uid=1')
  vi.runAllTimers()
  expect(opened()).toEqual([`${settings.universalLink}?vevozeva=%2Fmine%2Fperson%3Fuid%3D1`])
  vi.mocked(userAgent).mockReturnValue('iPhone MicroMessenger')
  openIosApp()
  expect(opened()).toEqual(['velmora://'])
  // The timer for the store starts only after an awaited call, so promises have to run as well.
  await vi.runAllTimersAsync()
  expect(opened()).toEqual([settings.appStore])
})
