import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import { md5 } from '../../src/kit/io/md5.ts'
import { seededCustomers, seededTeam } from '../distributor/people.ts'
import { now } from '../frame/clock.ts'
import { kept } from '../frame/store.ts'
import { cast } from './cast.ts'
import type { User } from './records.ts'

export type { Level, User } from './records.ts'

const EMPTY_TOKEN = 'empty'

/** Everybody of the cast signs in with the same password. README.md tells who is special. */
const users = kept('users', () => {
  const password = hashPassword(md5('velmora123'))
  return new Map([...cast(), ...seededTeam(), ...seededCustomers()].map((user) => [user.uid, { ...user, password }]))
})
const tokens = kept('tokens', () => new Map<string, string>())

/** Whether a user is one of the cast and so has a past. */
export const isCast = (uid: string) => uid.startsWith('1')

export const allUsers = () => [...users().values()]
export const userById = (uid: string) => users().get(uid)
export const userByPhone = (phone: string) => allUsers().find((user) => user.phone === phone)
export const belongsToOther = (phone: string, user: User) => (userByPhone(phone) ?? user) !== user

/** A number as others may see it: 138****0001 */
export const maskedPhone = (phone: string) => phone.replace(/^(...).{4}/, '$1****')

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
  const user = { ...blank(), uid, registeredAt: now(), ...details }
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
