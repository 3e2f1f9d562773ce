/*
 * Pins the clock and checks the list that cacheExpire leaves in local storage: adding, renewing,
 * cleaning up, and reading a list of the wrong shape.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { writeStorage } from '@/kit/io/storage'
import { cacheExpire } from './cacheExpire'

const KEY = 'circleCache'
const NOW = 1_600_000_000

const stored = () => JSON.parse(localStorage.getItem(KEY) ?? '')

beforeEach(() => {
  vi.useFakeTimers({ now: NOW * 1000 })
  localStorage.clear()
})
afterEach(() => {
  vi.useRealTimers()
})

test('ids stay for their days, and a clean-up drops the others', () => {
  cacheExpire(KEY, 'a', 0)
  cacheExpire(KEY, 'b')
  cacheExpire(KEY, 'c', 1)
  // Renewing replaces the entry in its place, so b stays ahead of c, now with 2 × 86400 = 172800
  // seconds.
  cacheExpire(KEY, 'b', 2)
  expect(stored()).toEqual([
    { id: 'a', expire: NOW },
    { id: 'b', expire: NOW + 172800 },
    { id: 'c', expire: NOW + 86400 },
  ])

  // Exactly the end of c: an entry must end later than now to stay, so c goes as well as a.
  vi.setSystemTime((NOW + 86400) * 1000)
  cacheExpire(KEY)
  expect(stored()).toEqual([{ id: 'b', expire: NOW + 172800 }])
})

test.each(['"text"', '{"length":1}', '[null]'])('the stored list %s counts as empty', (list) => {
  localStorage.setItem(KEY, list)
  cacheExpire(KEY)
  cacheExpire(KEY, 'a', 0)
  expect(stored()).toEqual([{ id: 'a', expire: NOW }])
})

// A missing end is read as 0 and so has passed. An empty id returns before the storage is touched.
test('entries without an end are dropped, and an empty id is not kept', () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  writeStorage(KEY, [{ id: 'a' }])
  cacheExpire(KEY, '')
  expect(stored()).toEqual([{ id: 'a' }])
  cacheExpire(KEY)
  expect(stored()).toEqual([])
})
