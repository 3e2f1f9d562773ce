import { listOf, optional, shaped, text } from '@/kit/check'
import { readStorage } from '@/kit/io/storage'

/** What the user store has left in storage. */
export interface StoredUsers {
  skinStyle?: string
  currUsr?: string
  users?: { uid: string; token: string; configuration?: unknown; temporary?: unknown }[]
}

const isStoredUsers = shaped({
  skinStyle: optional(text),
  currUsr: optional(text),
  users: optional(listOf(shaped({ uid: text, token: text }))),
})

export const readStoredUsers = (): StoredUsers => readStorage('userInfo', isStoredUsers) ?? {}

/** Whether the stored user has bound a phone. Reads storage: the user store isn't restored yet when the app starts. */
export function isUserLogin(): boolean {
  const { currUsr, users = [] } = readStoredUsers()
  return users.some(({ uid, token }) => uid === currUsr && token.endsWith('-2'))
}
