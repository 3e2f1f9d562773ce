import { expect, test, vi } from 'vitest'
import { readStorage, removeStorage, writeStorage } from './storage'

test.each([['text'], [''], [0], [false], [null], [{ list: [1, { a: '家长' }] }]])(
  '%j comes back as it was',
  (value) => {
    writeStorage('key', value)
    expect(readStorage('key')).toEqual(value)
  },
)

test('a key without a readable value gives the empty text', () => {
  writeStorage('removed', 1)
  removeStorage('removed')
  localStorage.setItem('damaged', '{"a":')
  expect(['missing', 'removed', 'damaged'].map(readStorage)).toEqual(['', '', ''])
})

test('a full phone breaks nothing', () => {
  const setItem = () => {
    throw new DOMException('full', 'QuotaExceededError')
  }
  vi.stubGlobal('localStorage', { setItem })
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  writeStorage('key', 'value')
  expect(logged).toHaveBeenCalled()
  vi.unstubAllGlobals()
})
