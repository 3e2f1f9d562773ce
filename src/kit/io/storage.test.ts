/*
 * Checks that stored values come back unchanged, that malformed ones read as absent, and that
 * storage which throws stops nothing. Most cases use the browser's real storage; the last replaces
 * it with stubs, which `afterEach` takes away again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { keepOverReload } from '../browser/reload'
import { listOf, number, shaped, text } from '../check'
import { systemInfo } from '../phone/device'
import { readStorage, removeStorage, writeStorage } from './storage'

const isNote = shaped({ title: text, marks: listOf(number) })
const isAnything = (_: unknown): _ is unknown => true

/**
 * Merges the test keys into the interface, without which `writeStorage` and the others would
 * refuse them as types.
 */
declare module './storage' {
  interface StoredValues {
    'test.note': { title: string; marks: number[] }
    'test.any': unknown
  }
}

// A refused change is reported through `console.error`; the spy mutes it and lets a test count the
// reports.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  vi.unstubAllGlobals()
})

test.each([['text'], [''], [0], [false], [null], [{ list: [1, { a: '家长' }] }]])(
  '%j comes back as it was',
  (value) => {
    writeStorage('test.any', value)
    expect(readStorage('test.any', isAnything)).toEqual(value)
    removeStorage('test.any')
    expect(readStorage('test.any', isAnything)).toBeUndefined()
  },
)

// The first text fails in `JSON.parse`, the others parse but fail `isNote`.
test.each(['{"title":', 'null', '[]', '{"title":"a"}', '{"title":"a","marks":[null]}'])(
  '%s counts as absent',
  (kept) => {
    localStorage.setItem('test.note', kept)
    expect(readStorage('test.note', isNote)).toBeUndefined()
  },
)

test.each([
  ['{"a":1}', { a: 1 }],
  ['{"a":', undefined],
])('%s comes over a reload as %j', (kept, value) => {
  sessionStorage.setItem('kept', kept)
  expect(keepOverReload('kept', () => 0)).toEqual(value)
})

test('storage that is full or blocked breaks nothing', () => {
  const refuse = () => {
    throw new DOMException('denied', 'SecurityError')
  }
  const blocked = { getItem: refuse, setItem: refuse, removeItem: refuse }
  vi.stubGlobal('localStorage', blocked)
  vi.stubGlobal('sessionStorage', blocked)
  history.replaceState(null, '', '?device=ios')

  writeStorage('test.any', 1)
  removeStorage('test.any')
  // One report from the write and one from the removal. The removal also drops the copy held in
  // memory, so the read below finds nothing.
  expect(console.error).toHaveBeenCalledTimes(2)
  expect(readStorage('test.any', isAnything)).toBeUndefined()
  expect(keepOverReload('kept', () => 0)).toBeUndefined()
  expect(systemInfo().platform).toBe('ios')
})
