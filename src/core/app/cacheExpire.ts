import { readStorage, writeStorage } from '@/kit/io/storage'

interface Entry {
  id: string
  /** Unix seconds */
  expire: number
}

const DAY = 86400

/** Keeps an id under a storage key for some days; without an id it drops those whose time has passed. */
export function cacheExpire(key: string, id: string | null = null, days = 7) {
  if (!key || id === '') return console.warn('key不能空')
  const now = Math.floor(Date.now() / 1000)
  const entries = readStorage<Entry[]>(key) || []
  if (id !== null) {
    const entry = { id, expire: now + days * DAY }
    const index = entries.findIndex((one) => one.id === id)
    writeStorage(key, index < 0 ? [...entries, entry] : entries.with(index, entry))
  } else if (entries.length) {
    const fresh = entries.filter(({ expire }) => expire > now)
    writeStorage(key, fresh)
  }
}
