/*
 * Drives the application form against a fake server, and checks what the applicant is told, which
 * dialog opens and what stays filled in. `filledIn` prepares a visitor with a complete form, and
 * the cases then call the two steps directly. They cover refusals, a missing inviter, bans, an
 * application whose answer was lost, and a change of user.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { USER_AUTH } from '@/core/session/userAuth'
import { shown } from '@/kit/overlays/shown'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useApplication } from './useApplication'

const FILLED = { isOpen: true, phone: '13800000016', code: '1234' }

/**
 * By default the server says that the user is no distributor. `answers` is spread last, so a case
 * can override that.
 */
function filledIn(answers: Answers, inviter = 'u1') {
  const server = fakeServer({ checkIsDistrobitor: { is_dis: 0 }, ...answers })
  actAs(USER_AUTH.VISTOR)
  const application = useOnPage(() => useApplication(inviter))
  Object.assign(application.form, FILLED)
  return { server, ...application }
}

test.each([
  [errorCode.ERR_WRONG_VERIFY_CODE, '', '验证码不正确，请重新输入'],
  [errorCode.ERR_DISTRUBUTOR_APPLY_EXISTS, '该手机号已经是分销员，无需再申请', ''],
  [errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE, '邀请已失效', ''],
  [errorCode.ERR_USER_FORZEN, '申请失败，请重试', ''],
])('a refusal with %i is told at either step, and the form stays filled', async (retcode, said, codeError) => {
  // Both steps hand these codes to the same explanation, so each row must hold for either of them.
  for (const step of ['onApplyDistributor', 'onAgree'] as const) {
    const application = filledIn({ applyDistributorCheck: refusal(retcode), applyDistributor: refusal(retcode) })
    await application[step]()
    expect(toastText()).toBe(said)
    expect(application.form).toMatchObject({ ...FILLED, codeError, dialog: '' })
  }
})

// Phone and code are valid here, so it is the empty inviter alone that stops the check.
test('a link without an inviter sends nothing', async () => {
  await filledIn({}, '').onApplyDistributor()
  expect(toastText()).toBe('邀请已失效')
})

test.each([
  [1, 'ban', ''],
  [0, '', '该账号已被禁用，暂时不能成为分销员'],
])('a ban is told, with its end %i if that is known', async (forbid_ts, dialog, said) => {
  const applyDistributor = refusal(errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN, { forbid_ts })
  const { form, onAgree, server } = filledIn({ applyDistributor })
  // Two calls at once must send a single application.
  await Promise.all([onAgree(), onAgree()])
  expect([form.dialog, toastText()]).toEqual([dialog, said])
  expect(server.sent('applyDistributor')).toEqual([{ invite_id: 'u1', phone: FILLED.phone, verify_code: FILLED.code }])
})

test.each([
  ['its applicant, who is signed in, gets the success', USER_AUTH.AUTH_PHONE, 'success', []],
  ['a visitor is led to the login', USER_AUTH.VISTOR, '', ['申请可能已成功，请登录后查看']],
])('after an application without an answer has used the code up, %s', async (_, level, dialog, asked) => {
  const { form, onAgree, onApplyDistributor, server } = filledIn({ applyDistributor: offline })
  actAs(level)
  // Each row has a code of its own, so that the lost application of one isn't taken for that of
  // the other.
  Object.assign(form, { code: `432${level}` })
  await onAgree()
  // The same number and code are now refused as expired. As they were sent before without an
  // answer, this must lead to a search for the outcome and not to an error at the code.
  server.answer({
    applyDistributorCheck: refusal(errorCode.ERR_VERIFY_CODE_EXPIRED),
    checkIsDistrobitor: { is_dis: 1 },
    myInfo: { real_phone: FILLED.phone },
  })
  await onApplyDistributor()
  expect([form.dialog, form.codeError]).toEqual([dialog, ''])
  expect(shown).toMatchObject(asked.map((content) => ({ props: { content } })))
})

test('the code stays for a new visitor, who stands in when the session has run out, but not after a login', () => {
  const { form } = filledIn({})
  actAs(USER_AUTH.VISTOR, 'next')
  expect(form.code).toBe(FILLED.code)
  actAs(USER_AUTH.AUTH_PHONE)
  expect(form.code).toBe('')
})
