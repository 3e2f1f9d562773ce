import { userInfo } from './userInfo'

/** What one screen leaves for another, by key. Each owner adds its own in its keys.ts. */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the values fill it
export interface TemporaryValues {}

/** Leaves a value for another screen; null takes it away. It reaches storage with the next login, logout or new token. */
export function commitTemporaryConfig<Key extends keyof TemporaryValues>(key: Key, value: TemporaryValues[Key] | null) {
  const user = userInfo.getCurrentUserInfo
  if (user) user.temporary = Object.assign(user.temporary ?? {}, { [key]: value })
}

export function getTemporaryConfig<Key extends keyof TemporaryValues>(key: Key): TemporaryValues[Key] | null {
  return (userInfo.getCurrentUserInfo?.temporary?.[key] ?? null) as TemporaryValues[Key] | null
}

/** Reads what another screen has left, and takes it away. */
export function take<Key extends keyof TemporaryValues>(key: Key): TemporaryValues[Key] | null {
  const value = getTemporaryConfig(key)
  if (value !== null) commitTemporaryConfig(key, null)
  return value
}
