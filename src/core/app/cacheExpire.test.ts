/*
 * Runs the expiry cache against real localStorage reads and writes with a frozen clock, so every
 * end can be compared to the second.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { cacheExpire } from './cacheExpire'

const KEY = 'circleCache'
const NOW = 1_600_000_000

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
  // The second "b" replaces the first where it stood, hence the order a, b, c below.
  cacheExpire(KEY, 'b', 2)
  expect(readStorage(KEY)).toEqual([
    { id: 'a', expire: NOW },
    { id: 'b', expire: NOW + 172800 },
    { id: 'c', expire: NOW + 86400 },
  ])

  // Exactly at its end "c" counts as expired, while "b" has a day left.
  vi.setSystemTime((NOW + 86400) * 1000)
  cacheExpire(KEY)
  expect(readStorage(KEY)).toEqual([{ id: 'b', expire: NOW + 172800 }])
})

test('entries without an end are dropped, and an empty id is not kept', () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  writeStorage(KEY, [{ id: 'a' }])
  cacheExpire(KEY, '')
  expect(readStorage(KEY)).toEqual([{ id: 'a' }])
  cacheExpire(KEY)
  expect(readStorage(KEY)).toEqual([])
})
