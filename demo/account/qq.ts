/*
 * Signs in with a QQ account and binds or unbinds one, using the open id as the key to its user.
 * An unknown id registers a new level 1 user without a phone.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { signIn } from './login.ts'
import { addUser, allUsers, type User } from './users.ts'

const NICKNAME = '满满的QQ'
const ACCOUNT = { open_id: text, access_token: text }

const holderOf = (openId: string) => allUsers().find(({ qq }) => qq === openId)

export const qqNameOf = ({ qq }: User) => (qq ? NICKNAME : '')

on('qqLogin', { takes: ACCOUNT }, ({ data: { open_id: qq } }) => {
  const known = holderOf(qq)
  return known ? signIn(known) : signIn(addUser({ level: 1, name: NICKNAME, qq }), true)
})

on('bindQQ', { auth: 1, takes: ACCOUNT }, ({ data, user }) => {
  // An id that nobody holds falls back to the user, so only an id held by someone else is refused.
  if ((holderOf(data.open_id) ?? user) !== user) fail(errorCode.ERR_THIRD_BIND_REPEAT)
  user.qq = data.open_id
  return { qq_nickname: qqNameOf(user) }
})

on('cancelBindQQ', { auth: 1, takes: ACCOUNT }, ({ data, user }) => {
  if (user.qq !== data.open_id) fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
  user.qq = undefined
})
