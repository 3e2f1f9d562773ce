/** The value kept under a key; '' when there is none. */
export function readStorage<T>(key: string): T | '' {
  const text = localStorage.getItem(key)
  if (text === null) return ''
  try {
    return JSON.parse(text) as T
  } catch {
    return ''
  }
}

export function writeStorage(key: string, value: unknown) {
  try {
    localStorage.setItem(key, JSON.stringify(value ?? null))
  } catch (error) {
    console.error(`"${key}" could not be stored`, error) // the phone is full: the app goes on with what it holds in memory
  }
}

export function removeStorage(key: string) {
  localStorage.removeItem(key)
}
