/*
 * Checks sign-in, number check and password change by the carrier's token. The mocked carrier
 * functions return JSON text, or undefined where the phone has no such service; code 600000 means
 * that a token was granted. Only then may a request reach the fake server, so the failing cases
 * compare the toasts and the requests that arrived.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { GetVerifyToken, OpenLoginPage } from '@/core/user/providers/ksUmverify'
import { toast } from '@/kit/overlays'
import { stack } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { umverifyCheckIsMyPhoneNumber, umverifyOneKeyLogin, umverifyOnekeyModify } from './oneClick'

vi.mock('@/core/user/providers/ksUmverify')
vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const proved = JSON.stringify({ code: '600000', token: 'carrier' })
const toasts = () => vi.mocked(toast).mock.calls.map(([{ title }]) => title)

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(trackEvent).mockReturnValue()
  vi.mocked(stack).mockReturnValue([])
  localStorage.clear()
  // A successful login leaves its user in userInfo, so both this and the storage are reset before
  // the next test.
  userInfo.commit('restoreLocal', {})
})

// Three tokens are involved: the request goes out under "empty", carries the carrier's token as
// data, and the token in the reply becomes the user's.
it('signs in the user for whom the carrier vouches', async () => {
  const body = { uid: 'm', token: 'member-2', phone: '13800000001' }
  const { arrived } = fakeServer({ userOneClickLogin: body })
  vi.mocked(OpenLoginPage).mockResolvedValue(proved)
  expect(await umverifyOneKeyLogin()).toEqual(body)
  expect(arrived[0]).toEqual({
    name: 'userOneClickLogin',
    token: 'empty',
    data: expect.objectContaining({ token: 'carrier' }),
  })
  expect(userInfo.getToken).toBe('member-2')
})

// Undefined stays undefined instead of becoming JSON, and ends without a toast. 700000 and 700001
// have an empty text, which also keeps quiet, whereas 600011 is not in the table and gets the
// general text with its code.
it.each([
  [undefined, []],
  ['700000', []],
  ['700001', []],
  ['600007', ['未检测到sim卡']],
  ['600008', ['蜂窝网络未开启']],
  ['600015', ['获取失败']],
  ['600011', ['获取失败，请重试(600011)']],
])('says why the carrier did not vouch: %s', async (code, expected) => {
  const { arrived } = fakeServer({})
  vi.mocked(OpenLoginPage).mockResolvedValue(code && JSON.stringify({ code }))
  expect(await umverifyOneKeyLogin()).toBeNull()
  expect([toasts(), arrived]).toEqual([expected, []])
})

// Only need_verify 0 counts as a match; a refused request has no body and so gives false. In the
// last row the server would agree, but the carrier's code already ends the check.
it.each([
  ['the number of the account', proved, { need_verify: 0 }, true],
  ['another number', proved, { need_verify: 1 }, false],
  ['a refusal', proved, refusal(10057), false],
  ['no token', '{"code":"600011"}', { need_verify: 0 }, false],
])('checks the number of the phone: %s', async (_, token, reply, expected) => {
  fakeServer({ userOneClickCheck: reply })
  vi.mocked(GetVerifyToken).mockResolvedValue(token)
  expect(await umverifyCheckIsMyPhoneNumber()).toBe(expected)
})

it('sets a new password, of which only the digest leaves the phone', async () => {
  const { sent } = fakeServer({ userOneClickPassword: {} })
  vi.mocked(GetVerifyToken).mockResolvedValue(proved)
  expect(await umverifyOnekeyModify('velmora123')).toBe(true)
  const password = 'e971a42261f9c10b901c69a5bd7e6d26'
  // The channel is 2 because the test doesn't run as iOS.
  expect(sent('userOneClickPassword')).toEqual([{ token: 'carrier', channel: 2, password }])
})

it.each([
  ['a login', () => umverifyOneKeyLogin()],
  ['a new password', () => umverifyOnekeyModify('velmora123')],
])('tells when the server refuses %s', async (_, send) => {
  fakeServer({ userOneClickLogin: refusal(1), userOneClickPassword: refusal(1) })
  vi.mocked(OpenLoginPage).mockResolvedValue(proved)
  vi.mocked(GetVerifyToken).mockResolvedValue(proved)
  // Falsy covers both results: null from the login and false from the password change.
  expect(await send()).toBeFalsy()
  expect(toasts()).toEqual(['操作失败，请重试'])
})

// An empty msg counts as none, so the toast falls back to the code.
it.each([
  ['{"code":"600011","msg":"网络超时"}', '网络超时'],
  ['{"code":"600011","msg":""}', '错误代码(600011)'],
])('leaves the password when the carrier refuses: %s', async (token, message) => {
  const { arrived } = fakeServer({})
  vi.mocked(GetVerifyToken).mockResolvedValue(token)
  expect(await umverifyOnekeyModify('velmora123')).toBe(false)
  expect([toasts(), arrived]).toEqual([[message], []])
})
