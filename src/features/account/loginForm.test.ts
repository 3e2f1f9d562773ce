/*
 * Checks a login form from the click to the page, toast and field texts that follow, with replies
 * from a fake server keyed by command. Pages, overlays, http and the table lookups are mocked, so
 * no test depends on loaded tables. Each test opens its own form through openForm and starts with
 * storage emptied, because a stored isOnlySell changes where a new user is led.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { command } from '@/core/server/command'
import type { ServerReply } from '@/core/server/serverReply'
import { userInfo } from '@/core/user/userConfig'
import { writeStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { back, replace, stack } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import { fakeServer } from '@/testing/fakeServer'
import { useLoginForm } from './loginForm'

vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
// A text is answered with its own id, which is why some expected messages below are ids, and the
// shortest password is 6 characters.
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id, getParamValue: async () => 6 }))

const phone = '13912345678'
const member = (is_new: number) => ({ retcode: 0, body: { uid: 'm', token: 'member-2', is_new } })
/**
 * The query is part of the compared string: a form opened with firstOpen=1 has to lead on with
 * firstOpen=0.
 */
const profile = (firstOpen: number) => `/pages/login/complete-information/complete-information?firstOpen=${firstOpen}`

/** A user who has typed a number and a code. */
async function openForm(reply: ServerReply, query: Record<string, string> = {}) {
  // Both logins answer alike, so a test can switch to the password without a new server. The push
  // report has no reply of its own and still shows in arrived.
  const arrived = fakeServer({ [command.reg]: () => reply, [command.loginByPwd]: () => reply })
  const login = useLoginForm({ query, isConversion: false })
  // Lets modules that are imported on demand finish loading before the form is filled in.
  await vi.dynamicImportSettled()
  Object.assign(login.form, { phone, code: '1234' })
  return { ...login, arrived }
}

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(trackEvent).mockReturnValue()
  vi.mocked(stack).mockReturnValue([])
  localStorage.clear()
  userInfo.commit('restoreLocal', {})
})

describe('a login by code', () => {
  it('has a new user complete the profile, and registers the phone for push messages', async () => {
    const { clickLoginBtn, arrived } = await openForm(member(1), { firstOpen: '1' })
    await clickLoginBtn()
    expect(replace).toHaveBeenCalledExactlyOnceWith(profile(0))
    expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '登录成功!' })
    await vi.waitFor(() => expect(arrived.map(([path]) => path)).toContain(command.updateUserPushNotifyId))
  })

  it('leads a new user who is buying back to the goods', async () => {
    writeStorage('isOnlySell', true)
    await (await openForm(member(1))).clickLoginBtn()
    expect([back, replace].map((move) => vi.mocked(move).mock.calls.length)).toEqual([1, 0])
  })

  it('goes back without a word to a screen that only borrowed the login', async () => {
    await (await openForm(member(1), { goBackPageUrl: 'temporary' })).clickLoginBtn()
    expect(back).toHaveBeenCalledOnce()
    expect(toast).not.toHaveBeenCalled()
  })

  // A code that the server rejects is cleared; 11001 and 11002 say nothing against the code, so
  // 1234 stays.
  it.each([
    [10002, '验证码错误', { code: '', secretError: '验证码不正确，请重新输入' }],
    [10035, '验证码错误', { code: '', secretError: '验证码不正确，请重新输入' }],
    [10036, '验证码错误', { code: '', secretError: '验证码已过期，请重新发送' }],
    [11001, 'banned_processing', { code: '1234', secretError: '' }],
    [11002, 'titles_processing_02', { code: '1234', secretError: '' }],
  ])('that is refused with %i says why and keeps the number', async (retcode, message, expected) => {
    const { clickLoginBtn, form } = await openForm({ retcode })
    await clickLoginBtn()
    expect(vi.mocked(toast).mock.lastCall![0].title).toBe(message)
    expect(form).toMatchObject({ phone, ...expected })
  })
})

it('by password needs the length that the server asks for, and keeps what was typed', async () => {
  const { checkPhoneOrPass, clickLoginBtn, form, arrived } = await openForm({ retcode: 10010 })
  checkPhoneOrPass()
  expect(form).toMatchObject({ phone, code: '' })
  form.password = 'five5'
  await clickLoginBtn()
  // five5 has 5 characters, below 6, so no request leaves; sixsix has just enough.
  expect([arrived, form.secretError]).toEqual([[], 'properties_number_number_not_correct'])
  form.password = 'sixsix'
  await clickLoginBtn()
  expect(vi.mocked(toast).mock.lastCall![0].title).toBe('账号或密码错误')
  expect(form).toMatchObject({ phone, password: 'sixsix' })
})
