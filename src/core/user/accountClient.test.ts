/*
 * Sends each change of an account twice: the first reply is lost, and the second says that the
 * code has expired. What the account shows then, by `myInfo` for a phone number and `loginByPwd`
 * for a password, decides whether the change counts as done.
 */
import { beforeEach, expect, it } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { modifyPassword, modifyPhone, resetPassword } from './accountClient'

const used = refusal(errorCode.ERR_VERIFY_CODE_EXPIRED)
const PHONE = '13900000001'

beforeEach(() => actAs())

it.each<[string, Answers, boolean, () => Promise<{ retcode: number }>]>([
  ['a new phone number', { myInfo: { real_phone: PHONE } }, true, () => modifyPhone(PHONE, '1234')],
  ['another phone number', { myInfo: { real_phone: '1' } }, false, () => modifyPhone(PHONE, '2345')],
  ['a new password', { loginByPwd: { uid: 'me' } }, true, () => modifyPassword(PHONE, 'digest', '1234')],
  [
    'a forgotten password',
    { loginByPwd: { uid: 'me' } },
    true,
    () => resetPassword({ phone: PHONE, verify_code: '1234', new_password: 'digest' }),
  ],
  [
    'a password that has stayed',
    { loginByPwd: refusal(errorCode.ERR_PHONE_OR_PASSWORD) },
    false,
    () => modifyPassword(PHONE, 'digest', '2345'),
  ],
])('after a lost reply a code that is used up counts if the account shows it: %s', async (_, truth, isDone, send) => {
  // Only the three changes are offline; what tells the account's true state can be asked
  // throughout.
  const server = fakeServer({ ...truth, modifyPhone: offline, modifyPassword: offline, forgetpwd: offline })
  await expect(send()).rejects.toThrow()
  server.answer({ modifyPhone: used, modifyPassword: used, forgetpwd: used })
  // A change that was made turns the refusal into retcode 0; otherwise the refusal's own code
  // comes through.
  expect((await send()).retcode).toBe(isDone ? 0 : errorCode.ERR_VERIFY_CODE_EXPIRED)
})
