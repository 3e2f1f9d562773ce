/*
 * Pins how a stored picture path becomes an address: which base goes in front, when "_icon" enters
 * the file name, and what stands in for a missing picture. The config module is replaced by a
 * table of short prefixes, so each expected address shows which base was chosen.
 */
import { expect, test, vi } from 'vitest'
import { getCdnImageFullUrl, getImageFullUrl, getUpImageFullUrl } from './pictures'

vi.mock('@/core/server/config', () => {
  const table = { upImageBaseUrl: 'up/', contentBaseUrl: 'content/', defaultPartraitUrl: 'portrait.png' }
  return {
    getAppConfigSync: () => table,
    spliceDomainUrl: async (key: keyof typeof table, tail: string) => table[key] + tail,
  }
})

// The suffix goes before the last dot and is not added twice. The kind "time" gives "_icon" under
// shop_pic/ but not under thread/.
test.each([
  ['thread/a.b.png', undefined, 'up/thread/a.b.png'],
  ['thread/a.png', 'icon', 'up/thread/a_icon.png'],
  ['thread/a_icon.png', 'icon', 'up/thread/a_icon.png'],
  ['shop_pic/a.png', 'time', 'up/shop_pic/a_icon.png'],
  ['thread/a.png', 'time', 'up/thread/a.png'],
  ['http://x/a.png', 'icon', 'http://x/a.png'],
  ['resource/image/a.png', undefined, 'content/image/a.png'],
  ['', undefined, 'portrait.png'],
  [null, undefined, 'portrait.png'],
  ['default', undefined, 'portrait.png'],
  ['abc', undefined, 'abc'],
] as const)('the picture "%s" of the kind %s lies at %s', (path, kind, address) => {
  expect(getUpImageFullUrl(path, kind)).toBe(address)
})

test('a missing badge has no picture', () => {
  expect(getUpImageFullUrl('', 'badge')).toBe(false)
})

test('pictures under another address', async () => {
  expect(getImageFullUrl('goods/', 'a.png')).toBe('goods/a.png')
  expect(getImageFullUrl('goods/', 'https://x/a.png')).toBe('https://x/a.png')
  expect(await getCdnImageFullUrl('/static/vote.png')).toBe('content/image/static/vote.png')
})
