/*
 * Checks the order and the outcomes of registering an invited person in the browser. The inviter
 * is reported first and the number registered second, so a refusal of the first step must stop the
 * second. Each outcome ends in the home tab, the login page or a toast that gives the reason.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { userInfo } from '@/core/session/userInfo'
import { relaunch } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { toastText } from '@/testing/user'
import { readInvitation } from './invitation'
import { onIosH5Register } from './onIosH5Register'

vi.mock('@/kit/pages', { spy: true })

const PHONE = '13911112222'
const invitation = readInvitation({ uid: 'u9', name: 'Ann', activityId: '7' })
const login = { uid: 'new', token: `${'a'.repeat(32)}-2` }

// `relaunch` is stubbed to resolve without leading anywhere, and its calls are cleared because the
// tests count them exactly.
beforeEach(() => void vi.mocked(relaunch).mockClear().mockResolvedValue())

test.each([
  ['an inviter who is new to the number', {}],
  ['one who was credited at an earlier try', refusal(errorCode.ERR_HAVE_INVITE_DOWNLOAD)],
])('after %s the invited person is registered, and led home', async (_, cmdInviteDownload) => {
  const { arrived } = fakeServer({ cmdInviteDownload, reg: login })
  await onIosH5Register(invitation, PHONE, '1234')
  expect(arrived.slice(0, 2)).toMatchObject([
    { name: 'cmdInviteDownload', data: { activity_id: '7', phone: PHONE, user_id: 'u9', page_type: -1 } },
    { name: 'reg', data: { phone: PHONE, verify_code: '1234' } },
  ])
  expect(userInfo.getUid).toBe('new')
  expect(relaunch).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
})

// The rows fail one step later each time: the code of three digits is turned down before any
// request, then the report of the inviter is refused, then the registration.
test.each([
  ['123', {}, '验证码不正确，请重新填写或申请'],
  ['1234', { cmdInviteDownload: refusal(errorCode.ERR_NOT_FOUND_USER) }, '用户不存在，请先注册'],
  ['1234', { cmdInviteDownload: {}, reg: refusal(errorCode.ERR_WRONG_VERIFY_CODE) }, '验证码不正确，请重新输入'],
])('the code %s with the answers %j leads nowhere, and says why', async (code, answers, message) => {
  fakeServer(answers)
  await onIosH5Register(invitation, PHONE, code)
  expect([toastText(), vi.mocked(relaunch).mock.calls]).toEqual([message, []])
})

// Phone and code are the same in both tries. The first may have used up the code although no
// answer came, so the refusal as expired is read as a possible success.
test('who has perhaps been registered by a try without an answer is led to the login', async () => {
  const { answer } = fakeServer({ cmdInviteDownload: {}, reg: offline })
  await onIosH5Register(invitation, PHONE, '4321')
  answer({ reg: refusal(errorCode.ERR_VERIFY_CODE_EXPIRED) })
  await onIosH5Register(invitation, PHONE, '4321')
  expect(relaunch).toHaveBeenCalledExactlyOnceWith('/pages/login/login')
})
