import { reactive, watch } from 'vue'
import { keepOverReload } from '@/kit/browser/reload'
import { record, shaped, text } from '@/kit/check'
import { knownUid, userInfo } from './userInfo'

/**
 * What one screen leaves for another, by key. Each owner adds its own in its keys.ts. A value outlives a release of the
 * app, so another kind of value gets a new key.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the values fill it
export interface TemporaryValues {}

const isLeft = shaped({ uid: text, temporary: record })

const kept = keepOverReload('temporary', () => ({ uid: knownUid(), temporary: holder()?.temporary }))
/** What the user had on this tab before its reload. Screens may ask for it, and take it, before she is restored. */
let left = isLeft(kept) && kept.uid === knownUid() ? reactive(kept) : undefined

const holder = () => userInfo.getCurrentUserInfo ?? left

watch(
  () => userInfo.getCurrentUserInfo,
  (user) => {
    // It takes the place of all older values, which may have reached storage.
    if (left && user?.uid === left.uid) user.temporary = left.temporary
    left = undefined
  },
  { flush: 'sync' },
)

/**
 * Leaves a value for another screen; null takes it away. It is there after a reload of the browser's tab. A new start of
 * the app has what reached storage with the last login, logout or new token.
 */
export function commitTemporaryConfig<Key extends keyof TemporaryValues>(key: Key, value: TemporaryValues[Key] | null) {
  const user = holder()
  if (user) user.temporary = Object.assign(user.temporary ?? {}, { [key]: value })
}

export function getTemporaryConfig<Key extends keyof TemporaryValues>(key: Key): TemporaryValues[Key] | null {
  return (holder()?.temporary?.[key] ?? null) as TemporaryValues[Key] | null
}

/** Reads what another screen has left, and takes it away. */
export function take<Key extends keyof TemporaryValues>(key: Key): TemporaryValues[Key] | null {
  const value = getTemporaryConfig(key)
  if (value !== null) commitTemporaryConfig(key, null)
  return value
}
