import type { Check } from '../check'

/** What the phone keeps, by key. Each owner adds its own in its keys.ts. */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the values fill it
export interface StoredValues {}

export type StorageKey = keyof StoredValues

/** What storage refused to take, as JSON. It lasts for this run, or a consent could never be given. */
const unstored = new Map<StorageKey, string>()

/** An older version or another program may have written the value: what fails the check counts as absent. */
export function readStorage<Key extends StorageKey>(key: Key, isSound: Check<StoredValues[Key]>) {
  return soundValue(() => unstored.get(key) ?? localStorage.getItem(key), isSound)
}

function soundValue<Value>(read: () => string | null, isSound: Check<Value>) {
  try {
    const json = read()
    if (json === null) return undefined // an error costs the start some 10 ms, even one that is caught
    const value: unknown = JSON.parse(json)
    return isSound(value) ? value : undefined
  } catch {
    return undefined
  }
}

export function writeStorage<Key extends StorageKey>(key: Key, value: StoredValues[Key]) {
  const json = JSON.stringify(value)
  unstored.set(key, json)
  change(key, () => {
    localStorage.setItem(key, json)
    unstored.delete(key)
  })
}

export function removeStorage(key: StorageKey) {
  unstored.delete(key)
  change(key, () => localStorage.removeItem(key))
}

/** Where storage is full or blocked, the app goes on with what it holds in memory. */
function change(key: string, write: () => void) {
  try {
    write()
  } catch (error) {
    console.error(`"${key}" could not be stored`, error)
  }
}

/** A text that lasts as long as the browser's tab, over reloads; null when there is none or storage is blocked. */
export function readSessionText(key: string): string | null {
  try {
    return sessionStorage.getItem(key)
  } catch {
    return null
  }
}

export function writeSessionText(key: string, text: string) {
  change(key, () => sessionStorage.setItem(key, text))
}

/** As readStorage, for what each tab of the browser has for itself */
export const readSessionValue = <Value>(key: string, isSound: Check<Value>) =>
  soundValue(() => sessionStorage.getItem(key), isSound)

export const writeSessionValue = (key: string, value: unknown) => writeSessionText(key, JSON.stringify(value))

/** Calls `hook` after another tab of the browser has changed the value, which this one doesn't hear by itself. */
export function onStoredElsewhere(key: StorageKey, hook: () => void) {
  addEventListener('storage', (event) => event.key === key && hook())
}
