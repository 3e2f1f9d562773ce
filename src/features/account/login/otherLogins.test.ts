/*
 * Tries four ways to sign in against a fake server, each refused first and accepted second, and
 * compares the stored token and the calls to relaunch. Pages and overlays are mocked, while the
 * user store is the real one, so the token read back is what the login wrote.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { relaunch } from '@/kit/pages'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { onBindPhone, qqLogin, thirdLogin, weixinLogin } from './otherLogins'

vi.mock('@/kit/pages')
vi.mock('@/kit/overlays')

const purpose = { query: { isFromRetCode: '1' }, isConversion: false }
const account = { open_id: 'id', access_token: 'proof' }
const body = { uid: '7', token: 'token-2', is_new: 0 }

beforeEach(() => {
  vi.clearAllMocks()
  // Gives the store a token to keep, so that a refused login can be told from one that wrote.
  userInfo.commit('onLogin', { uid: '7', token: 'older-1' })
})

it.each<[keyof Answers, () => Promise<void>]>([
  ['weixinLogin', () => weixinLogin(purpose, { code: 'code' })],
  ['qqLogin', () => qqLogin(purpose, account)],
  ['thirdLogin', () => thirdLogin(purpose, { code: 'code', channel: 3, param1: '', param2: '' })],
  ['modifyPhone', () => onBindPhone(purpose, { phone: '13800000001', verify_code: '1234' })],
])('%s signs the user in and leads on; a refusal does neither', async (name, login) => {
  const { answer } = fakeServer({ [name]: refusal(1) })
  await login()
  expect([userInfo.getToken, vi.mocked(relaunch).mock.calls.length]).toEqual(['older-1', 0])
  answer({ [name]: body })
  await login()
  expect(userInfo.getToken).toBe('token-2')
  expect(relaunch).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
})
