import { beforeEach, expect, test, vi } from 'vitest'
import { isDevRuntime, systemInfo } from '@/kit/phone/device'
import { sendNativeMessage } from '@/kit/phone/native'
import { CallAppApi } from './nativeBridge'

vi.mock('@/kit/phone/device', () => ({ systemInfo: vi.fn(), isDevRuntime: vi.fn() }))
vi.mock('@/kit/phone/native', () => ({ sendNativeMessage: vi.fn() }))
vi.mock('@/core/server/client', () => ({}))
vi.mock('@/core/user/userConfig', () => ({}))

const playOn = (platform: string, isDeveloping: boolean) => {
  vi.mocked(systemInfo).mockReturnValue({ platform } as ReturnType<typeof systemInfo>)
  vi.mocked(isDevRuntime).mockReturnValue(isDeveloping)
}

beforeEach(() => {
  vi.clearAllMocks()
})

test.each([
  ['android', false],
  ['ios', true],
])('a message goes out on %s (development: %s)', (platform, isDeveloping) => {
  playOn(platform, isDeveloping)
  CallAppApi('upload_video_stop')
  expect(sendNativeMessage).toHaveBeenCalledExactlyOnceWith('upload_video_stop', null, null)
})

test.each([
  ['web', false, 'CallAppApi 未实现'],
  ['android', true, '手动抛出异常'],
])('on %s (development: %s) it fails with "%s"', (platform, isDeveloping, message) => {
  playOn(platform, isDeveloping)
  expect(() => CallAppApi('get_app_source')).toThrow(message)
  expect(sendNativeMessage).not.toHaveBeenCalled()
})
