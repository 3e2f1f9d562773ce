import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import type { ChildInfo } from '../src/core/accountClient.ts'
import { md5 } from '../src/kit/md5.ts'
import { cast } from './data/cast.ts'
import { kept } from './store.ts'

/*
 * Who can sign in, with the password "velmora123" or with a code (the terminal shows it, GET /demo/sms?phone= too):
 *
 * | phone       | who              |                                                                    |
 * | 13800000001 | 林小满妈妈       | a parent with two children                                         |
 * | 13800000002 | 小雨妈妈         | has bound no phone yet, when she signs in by password; a code binds it |
 * | 13800000003 | 乔乔妈在浦东     | a distributor, certified by name                                   |
 * | 13800000004 | 客服小薇         | customer-service staff                                             |
 * | 13800000005 | 老何的旧账号     | frozen: can't sign in                                              |
 * | 13800000006 | 心直口快的吴爸   | muted: reads everything, posts nothing                             |
 * | 13800000007 | 五个孩子的周爸爸 | five children, three blocked users                                 |
 *
 * 13800000008 to 13800000022 are the other parents of the demo. Any other number is new and registers with a code.
 */

/** 0 a visitor, 1 registered, 2 with a phone number. */
export type Level = 0 | 1 | 2

export interface User {
  uid: string
  level: Level
  name: string
  portrait: string
  profile: string
  phone: string
  /** The password's digest as salt and hash; empty while none is set. */
  password: string
  /** A muted account reads everything and posts nothing. */
  state: 'active' | 'muted' | 'frozen'
  role: 'parent' | 'distributor' | 'staff'
  /** The holder's name once an identity card was checked. */
  realName: string
  wechat: string
  children: ChildInfo[]
}

const EMPTY_TOKEN = 'empty'

const users = kept('users', () => {
  const password = hashPassword(md5('velmora123'))
  return new Map(cast().map((user) => [user.uid, { ...user, password }]))
})
const tokens = kept('tokens', () => new Map<string, string>())

/** Whether a user is one of the cast and so has a past. */
export const isCast = (uid: string) => uid.startsWith('1')

export const allUsers = () => [...users().values()]
export const userById = (uid: string) => users().get(uid)
export const userByPhone = (phone: string) => allUsers().find((user) => user.phone === phone)
export const belongsToOther = (phone: string, user: User) => (userByPhone(phone) ?? user) !== user

const blank = (): User => ({
  uid: '',
  level: 0,
  name: '',
  portrait: '',
  profile: '',
  phone: '',
  password: '',
  state: 'active',
  role: 'parent',
  realName: '',
  wechat: '',
  children: [],
})

export function addUser(details: Partial<User>): User {
  const uid = String(20001 + users().size)
  const user = { ...blank(), uid, ...details }
  users().set(uid, user)
  return user
}

/** A new token; its end tells the app the user's level. */
export function tokenFor(user: User): string {
  const token = `${randomBytes(16).toString('hex')}-${user.level}`
  tokens().set(token, user.uid)
  return token
}

/** An app without a token acts for a visitor whom nobody remembers. */
export const userOfToken = (token: string) => (token === EMPTY_TOKEN ? blank() : userById(tokens().get(token) ?? ''))

export function hashPassword(digest: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}:${scryptSync(digest, salt, 32).toString('hex')}`
}

export function isPassword(user: User, digest: string): boolean {
  const [salt] = user.password.split(':')
  return !!salt && timingSafeEqual(Buffer.from(hashPassword(digest, salt)), Buffer.from(user.password))
}
