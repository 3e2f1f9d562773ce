import { DAY, unixNow } from '@/core/format/time'
import { listOf, number, optional, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'

const areEntries = listOf(shaped({ id: text, expire: optional(number) }))

/** The ids that cacheExpire keeps under a storage key. */
export const cachedIds = (key: 'circleCache') => readStorage(key, areEntries)?.map(({ id }) => id) ?? []

/** Keeps an id under a storage key for some days; without an id it drops those whose time has passed. */
export function cacheExpire(key: 'circleCache', id: string | null = null, days = 7) {
  if (id === '') return console.warn('key不能空')
  const now = unixNow()
  const entries = readStorage(key, areEntries) ?? []
  if (id !== null) {
    const entry = { id, expire: now + days * DAY }
    const index = entries.findIndex((one) => one.id === id)
    writeStorage(key, index < 0 ? [...entries, entry] : entries.with(index, entry))
  } else if (entries.length) {
    const fresh = entries.filter(({ expire = 0 }) => expire > now)
    writeStorage(key, fresh)
  }
}
