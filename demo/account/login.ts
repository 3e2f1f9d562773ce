/*
 * Signs people in by SMS code, by password or by a number that a third party vouches for. Each
 * successful sign-in here ends in `signIn`, which turns away frozen accounts and issues a token.
 * `enter` is the path for a phone number that has already been proved: it checks nothing itself,
 * so its caller has to do that first.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { LoginResult } from '../../src/core/session/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { NEW_USER_COUPON } from '../cart/coupons.ts'
import { fail, on } from '../frame/commands.ts'
import { acceptInvitation } from '../sharing/invitations.ts'
import { sendCode, useCode } from './sms.ts'
import { addUser, hashPassword, isPassword, tokenFor, type User, userByPhone } from './users.ts'

/** The body that every command answers which signs somebody in. */
export function signIn(user: User, isNew = false): LoginResult {
  if (user.state === 'frozen') fail(errorCode.ERR_USER_FORZEN)
  if (isNew) acceptInvitation(user)
  // A new visitor or a new third-party account has no phone yet and gets an empty list.
  const be_invited_reward_list = isNew && user.phone ? [{ value: NEW_USER_COUPON }] : []
  return { uid: user.uid, token: tokenFor(user), is_new: Number(isNew), phone: user.phone, be_invited_reward_list }
}

/** Signs in with a number that was proved. A registered user without a phone gets a new number bound. */
export function enter(phone: string, current: User) {
  // The number's present holder comes first, then a current user of level 1. A visitor, or a level
  // 2 user with an unknown number, ends up with a new account.
  const known = userByPhone(phone) ?? (current.level === 1 ? current : undefined)
  if (known) return signIn(Object.assign(known, { phone, level: 2 }))
  // The name takes the last four digits: 13911110001 becomes 新手爸妈0001.
  return signIn(addUser({ phone, level: 2, name: `新手爸妈${phone.slice(-4)}` }), true)
}

/** What to keep of a password's digest. */
export function passwordOf(digest: string): string {
  return /^[0-9a-f]{32}$/.test(digest) ? hashPassword(digest) : fail(errorCode.ERR_PASSWORD_FORMAT)
}

/** The number for which a carrier or WeChat vouches: the played phone writes it into what they would sign. */
export const vouchedPhone = (proof: string) => /1[3-9]\d{9}$/.exec(proof)?.[0] ?? fail(errorCode.ERR_THIRD_SERVCIE)

on('userVisitorReg', { takes: { device_id: text } }, () => signIn(addUser({ name: '游客' }), true))

on('sendAuthCode', { takes: { phone: text } }, ({ data }) => {
  sendCode(data.phone)
})

on('reg', { takes: { phone: text, verify_code: text } }, ({ data, user }) => {
  useCode(data.phone, data.verify_code)
  return enter(data.phone, user)
})

on('loginByPwd', { takes: { phone: text, password: text } }, ({ data }) => {
  const user = userByPhone(data.phone)
  // An unknown phone and a wrong password end in the same error.
  return user && isPassword(user, data.password) ? signIn(user) : fail(errorCode.ERR_PHONE_OR_PASSWORD)
})

on('forgetpwd', { takes: { phone: text, verify_code: text, new_password: text } }, ({ data }) => {
  const user = userByPhone(data.phone) ?? fail(errorCode.ERR_NOT_FOUND_USER)
  // The format is checked before the code is used up, so after a malformed password the same code
  // still works.
  const password = passwordOf(data.new_password)
  useCode(data.phone, data.verify_code)
  return signIn(Object.assign(user, { password }))
})

on('userOneClickLogin', { takes: { token: text, channel: number } }, ({ data, user }) =>
  enter(vouchedPhone(data.token), user),
)

on('userOneClickCheck', { auth: 1, takes: { token: text, channel: number } }, ({ data, user }) => ({
  need_verify: Number(vouchedPhone(data.token) !== user.phone),
}))

on('userOneClickPassword', { takes: { token: text, channel: number, password: text } }, ({ data }) => {
  const user = userByPhone(vouchedPhone(data.token)) ?? fail(errorCode.ERR_NOT_FOUND_USER)
  user.password = passwordOf(data.password)
})
