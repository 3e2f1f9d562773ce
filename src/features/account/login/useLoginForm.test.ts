/*
 * Fills in the login form, clicks its button and checks what a user would notice: the page opened,
 * the toast, and what is left in the form. Requests end at a fake server whose reply each test
 * picks, and can change between two clicks through answer. Storage is real and is emptied before
 * each test, since isOnlySell in it decides where a new user goes.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { writeStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { back, replace, stack } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { useLoginForm } from './useLoginForm'

// Keeps the real functions of the module and only records their calls; trackEvent alone is
// silenced, in beforeEach.
vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const phone = '13912345678'
const member = (is_new: number) => ({ uid: 'm', token: 'member-2', is_new })

/** A user who has typed a number and a code. */
async function openForm(reply: Answers['loginByPwd'] & Answers['reg'], query: Record<string, string> = {}) {
  const { arrived, answer } = fakeServer({ reg: reply, loginByPwd: reply, updateUserPushNotifyId: {} })
  const login = useLoginForm({ query, isConversion: false })
  // The form counts with a minimum of 0 until this parameter has arrived, and five5 would then be
  // sent off as long enough.
  await getParamValue(ParamEnum.PASSWORD_MIN_LENGTH)
  Object.assign(login.form, { phone, code: '1234' })
  return { ...login, arrived, answer }
}

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(trackEvent).mockReturnValue()
  vi.mocked(stack).mockReturnValue([])
  localStorage.clear()
  actAs(0)
})

describe('a login by code', () => {
  it('has a new user complete the profile, and registers the phone for push messages', async () => {
    const { clickLoginBtn, arrived } = await openForm(member(1), { firstOpen: '1' })
    await clickLoginBtn()
    expect(replace).toHaveBeenCalledExactlyOnceWith('/pages/login/complete-information/complete-information', {
      firstOpen: '0',
    })
    expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '登录成功!' })
    // The form doesn't wait for this report, so it may arrive after the click has been dealt with.
    await vi.waitFor(() => expect(arrived.map(({ name }) => name)).toContain('updateUserPushNotifyId'))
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

  // The three wrong codes empty the field and explain themselves beside it; the other refusals
  // leave 1234 as typed. In a fresh form 10036 means an expired code.
  it.each([
    [10002, '验证码错误', { code: '', secretError: '验证码不正确，请重新输入' }],
    [10035, '验证码错误', { code: '', secretError: '验证码不正确，请重新输入' }],
    [10036, '验证码错误', { code: '', secretError: '验证码已过期，请重新发送' }],
    [11001, '您已被禁言，暂时不能发布内容', { code: '1234', secretError: '' }],
    [1, '操作失败，请重试', { code: '1234', secretError: '' }],
    [11002, '您的账号已被冻结，暂时不能使用', { code: '1234', secretError: '' }],
  ])('that is refused with %i says why and keeps the number', async (retcode, message, expected) => {
    const { clickLoginBtn, form } = await openForm(refusal(retcode))
    await clickLoginBtn()
    expect(vi.mocked(toast).mock.lastCall![0].title).toBe(message)
    expect(form).toMatchObject({ phone, ...expected })
  })

  it('may have worked when its answer was lost, and then needs a new code', async () => {
    const { clickLoginBtn, form, answer } = await openForm(offline)
    form.code = '4321'
    await clickLoginBtn()
    // The first click got no answer, so the server may have used up 4321. The same phone and code
    // refused with 10036 now count as used, not as expired.
    answer({ reg: refusal(10036) })
    await clickLoginBtn()
    expect(toast).toHaveBeenLastCalledWith({ title: '可能已注册或登录成功，请用新的验证码登录', duration: 3000 })
    expect(form).toMatchObject({ phone, code: '', secretError: '验证码已使用，请重新获取' })
  })
})

it.each([
  [10010, '账号或密码错误'],
  [1, '操作失败，请重试'],
])(
  'by password needs the length that the server asks for, and keeps what was typed after %i',
  async (retcode, message) => {
    const { checkPhoneOrPass, clickLoginBtn, form, arrived } = await openForm(refusal(retcode))
    checkPhoneOrPass()
    expect(form).toMatchObject({ phone, code: '' })
    form.password = 'five5'
    await clickLoginBtn()
    // Five characters are one short of the six that pass below, and the empty list shows that
    // nothing was sent.
    expect([arrived, form.secretError]).toEqual([[], '密码不正确，请重新输入'])
    form.password = 'sixsix'
    await clickLoginBtn()
    expect(vi.mocked(toast).mock.lastCall![0].title).toBe(message)
    expect(form).toMatchObject({ phone, password: 'sixsix' })
  },
)
