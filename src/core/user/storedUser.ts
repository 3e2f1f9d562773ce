import { readStorage } from '@/kit/io/storage'
import type { UserState } from './userConfig'

/** Whether the stored user has bound a phone. Reads storage: the user store isn't restored yet when the app starts. */
export function isUserLogin(): boolean {
  const { currUsr, users = [] } = readStorage<Partial<UserState>>('userInfo') || {}
  return users.some(({ uid, token }) => uid === currUsr && token.endsWith('-2'))
}
