import { beforeEach, expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { type StackEntry, stack } from '@/kit/pages'
import { openUrl, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'
import { actAs } from '@/testing/user'
import { checkShare, openIosApp } from './webEdition'

vi.mock('@/kit/phone/device', () => ({ systemInfo: () => ({ platform: 'web' }), userAgent: vi.fn(), openUrl: vi.fn() }))
vi.mock('@/kit/pages')

const SAFARI = 'iPhone Safari'
const WECHAT = 'iPhone MicroMessenger'

beforeEach(() => void vi.clearAllMocks())

test.each([
  [WECHAT, false, {}, true],
  [WECHAT, false, { url_share_user_id: 'u1' }, false],
  [WECHAT, true, { url_share_user_id: 'u1' }, true],
  ['Android MicroMessenger', true, {}, false],
  [SAFARI, true, {}, false],
])('in %s, with a phone bound: %s, a page opened with %j offers to share: %s', (agent, isBound, options, offers) => {
  vi.mocked(userAgent).mockReturnValue(agent)
  actAs(isBound ? USER_AUTH.AUTH_PHONE : USER_AUTH.VISTOR)
  vi.mocked(stack).mockReturnValue([{ options } as StackEntry])
  expect(checkShare()).toBe(offers)
})

test('the app opens by its link in Safari, elsewhere by its scheme with the store behind it', () => {
  vi.useFakeTimers()
  const opened = () => vi.mocked(openUrl).mock.calls.splice(0).flat()
  vi.mocked(userAgent).mockReturnValue(SAFARI)
  openIosApp('/mine/person?uid=1')
  vi.runAllTimers()
  expect(opened()).toEqual([`${settings.universalLink}?vevozeva=%2Fmine%2Fperson%3Fuid%3D1`])
  vi.mocked(userAgent).mockReturnValue(WECHAT)
  openIosApp()
  expect(opened()).toEqual(['velmora://'])
  vi.runAllTimers()
  expect(opened()).toEqual([settings.appStore])
})
