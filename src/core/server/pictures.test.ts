/*
 * Checks how stored paths become full addresses. The configuration has to be loaded before each
 * test, because getUpImageFullUrl reads it synchronously and can't wait for it.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { getAppConfig } from './config'
import { getCdnImageFullUrl, getImageFullUrl, getUpImageFullUrl } from './pictures'

const UPLOADS = 'http://cdn'
const CONTENT = 'http://cdn/cdn_edu/1'

beforeEach(async () => {
  fakeServer()
  await getAppConfig()
})

// Only paths under shop_pic/ get the small copy for "time", and a path that has "_icon" already
// doesn't get it twice. "resource/" is cut off before the content address goes in front. "abc"
// comes back as it is, being no longer than 4 characters.
test.each([
  ['thread/a.b.png', undefined, `${UPLOADS}/thread/a.b.png`],
  ['thread/a.png', 'icon', `${UPLOADS}/thread/a_icon.png`],
  ['thread/a_icon.png', 'icon', `${UPLOADS}/thread/a_icon.png`],
  ['shop_pic/a.png', 'time', `${UPLOADS}/shop_pic/a_icon.png`],
  ['thread/a.png', 'time', `${UPLOADS}/thread/a.png`],
  ['http://x/a.png', 'icon', 'http://x/a.png'],
  ['resource/image/a.png', undefined, `${CONTENT}/image/a.png`],
  ['', undefined, `${CONTENT}/image/portrait_default.png`],
  [null, undefined, `${CONTENT}/image/portrait_default.png`],
  ['default', undefined, `${CONTENT}/image/portrait_default.png`],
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
  expect(await getCdnImageFullUrl('/static/vote.png')).toBe(`${CONTENT}/image/static/vote.png`)
})
