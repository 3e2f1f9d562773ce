/*
 * Runs checkShare against a faked user agent, user and page stack, one combination to a row.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { type StackEntry, stack } from '@/kit/pages'
import { userAgent } from '@/kit/phone/device'
import { actAs } from '@/testing/user'
import { checkShare } from './webEdition'

vi.mock('@/kit/phone/device', () => ({ systemInfo: () => ({ platform: 'web' }), userAgent: vi.fn() }))
vi.mock('@/kit/pages')

const SAFARI = 'iPhone Safari'
const WECHAT = 'iPhone MicroMessenger'

beforeEach(() => void vi.clearAllMocks())

// The second and third rows differ only in the user: on a page with url_share_user_id the visitor
// gets false, the user with a bound phone true. The last two rows each fail on the device or the
// browser, whoever reads.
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
