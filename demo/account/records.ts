import type { ChildInfo } from '../../src/core/session/records.ts'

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
  role: 'parent' | 'staff'
  /** The holder's name once an identity card was checked. */
  realName: string
  wechat: string
  /** The open id of the QQ account that is bound */
  qq?: string
  children: ChildInfo[]
  /** In Unix seconds; whoever came with the demo has none. */
  registeredAt?: number
}
