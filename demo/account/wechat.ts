/*
 * Plays WeChat sign-in and binding with a single fixed account. Whoever has its nickname in
 * `wechat` is the holder, and the binding commands keep that to one user at a time. When the
 * account cannot be linked directly, `thirdEduGhVip` fails with the id of a pending binding, and
 * `thirdWeixinForceBind` then redeems that id.
 */
import { randomUUID } from 'node:crypto'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { record, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { signIn, vouchedPhone } from './login.ts'
import { addUser, allUsers, belongsToOther, type User } from './users.ts'

/** Whoever holds the demo phone has one WeChat account; any authorisation code stands for it. */
const WECHAT = { nickname: '满满当当', icon: 'demo/portrait/mother-wechat.svg' }

const holder = () => allUsers().find((user) => user.wechat === WECHAT.nickname)
const pendingBindings = kept('pendingBindings', () => new Map<string, User>())

on('bindWX', { auth: 1, takes: { code: text } }, ({ user }) => {
  // Passes when nobody holds the account or the user already does.
  if ((holder() ?? user) !== user) fail(errorCode.ERR_THIRD_BIND_REPEAT)
  user.wechat = WECHAT.nickname
  return { wx_nickname: user.wechat }
})

on('cancelBindWX', { auth: 1 }, ({ user }) => {
  user.wechat = ''
})

function signInHolder() {
  const known = holder()
  if (known) return signIn(known)
  return signIn(addUser({ level: 1, name: WECHAT.nickname, portrait: WECHAT.icon, wechat: WECHAT.nickname }), true)
}

on('thirdLoginMiniOfficial', { takes: { code: text, userInfo: record } }, signInHolder)
for (const name of ['weixinLogin', 'thirdLogin'] as const) on(name, { takes: { code: text } }, signInHolder)

on('bindPhoneMini', { auth: 1, takes: { code: text, encryptedData: text, iv: text } }, ({ data, user }) => {
  const phone = vouchedPhone(data.encryptedData)
  // A number of somebody else is refused here, whereas `enter` would sign in to that person's
  // account.
  if (belongsToOther(phone, user)) fail(errorCode.ERR_PHONE_REPEAT)
  return signIn(Object.assign(user, { phone, level: 2 }))
})

on('thirdEduGhVip', { takes: { code: text } }, ({ user }) => {
  const owner = holder()
  if (owner === user) return { extra: WECHAT }
  // A visitor has nothing to bind: the holder is signed in if there is one, otherwise only the
  // WeChat details go back.
  if (user.level === 0) return owner ? { extra: WECHAT, ...signIn(owner) } : { extra: WECHAT }
  const id = randomUUID()
  // Stored before the failure, whose body carries the id to the app.
  pendingBindings().set(id, user)
  const body = { extra: WECHAT, id, name: owner?.name, nickname: user.wechat }
  if (owner) fail(errorCode.ERR_WEIXIN_BOUND_OTHER_PEOPLE, body)
  fail(user.wechat ? errorCode.ERR_WEIXIN_BOUND_SOMETHING : errorCode.ERR_WEIXIN_UNBOUND, body)
})

/** Whoever has a WeChat account here also follows that of the app. */
on('thirdEduGhFocus', {}, ({ user }) => ({ is_focus: user.wechat ? 1 : 0 }))

on('thirdWeixinForceBind', { auth: 1, takes: { tmp_id: text } }, ({ data, user }) => {
  // An unknown id yields undefined and fails like one that was issued to another user.
  if (pendingBindings().get(data.tmp_id) !== user) fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
  pendingBindings().delete(data.tmp_id)
  const owner = holder()
  // Cleared before the new value is set: if the user has become the holder in the meantime, the
  // reverse order would leave nobody bound.
  if (owner) owner.wechat = ''
  user.wechat = WECHAT.nickname
})
