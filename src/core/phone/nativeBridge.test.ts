/*
 * Runs the bridge on each platform, which the page's query string selects, and checks both the app
 * source and the errors for platforms that can't send messages.
 */
import { expect, test, vi } from 'vitest'
import { isDevRuntime } from '@/kit/phone/device'
import { askAppSource } from './appSource'
import { CallAppApi } from './nativeBridge'

// Spying keeps the real functions, so only isDevRuntime, which playOn overrides, departs from
// them.
vi.mock('@/kit/phone/device', { spy: true })

function playOn(device: string, isDeveloping: boolean) {
  history.replaceState(null, '', `?device=${device}&appSource=6`)
  vi.mocked(isDevRuntime).mockReturnValue(isDeveloping)
}

test.each([
  ['android', false, 6],
  ['ios', true, 6],
  ['web', false, 0],
])('on %s (development: %s) the app source is %i', async (device, isDeveloping, source) => {
  playOn(device, isDeveloping)
  expect(await askAppSource()).toBe(source)
})

test.each([
  ['web', false, 'CallAppApi 未实现'],
  ['android', true, '手动抛出异常'],
])('on %s (development: %s) a message fails with "%s"', (device, isDeveloping, message) => {
  playOn(device, isDeveloping)
  expect(() => CallAppApi('get_app_source')).toThrow(message)
})
