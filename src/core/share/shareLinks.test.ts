/*
 * Checks how links are marked with their sharer and shortened, and what the server hears of visits
 * and shared goods. The short links are kept in maps that live as long as the module and are not
 * cleared between tests, so a test of reqShortUrl needs an address that no earlier one has
 * requested for the same user.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { USER_AUTH } from '@/core/session/userAuth'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import {
  addShareUser,
  convertShortUrl,
  getShortUrl,
  reqShortUrl,
  sendShareSuccess,
  setInfoFromArticle,
} from './shareLinks'

beforeEach(() => {
  vi.useFakeTimers()
  actAs()
})
afterEach(() => {
  vi.useRealTimers()
})

// An old mark is removed wherever it stands and the new one goes to the end. Where the old one
// stood alone, the "?" left over is cut off first and then added again.
test.each([
  ['https://m/a', 'https://m/a?url_share_user_id=me'],
  ['https://m/a?id=1', 'https://m/a?id=1&url_share_user_id=me'],
  ['https://m/a?url_share_user_id=you', 'https://m/a?url_share_user_id=me'],
  ['https://m/a?url_share_user_id=you&id=1', 'https://m/a?id=1&url_share_user_id=me'],
  ['https://m/a?id=1&url_share_user_id=you', 'https://m/a?id=1&url_share_user_id=me'],
])('%s is shared as %s', (url, shared) => {
  expect(addShareUser(url)).toBe(shared)
})

test('a link is shortened once', async () => {
  const server = fakeServer({ convertShortUrl: { s_url: 'https://s/1' } })
  // The second call finds the promise of the first, which is stored before any reply, so one
  // request serves both.
  const requests = [reqShortUrl('https://m/a'), reqShortUrl('https://m/a')]
  expect(getShortUrl('https://m/a')).toBeUndefined()
  await Promise.all(requests)
  expect(getShortUrl('https://m/a')).toBe('https://s/1')
  expect(server.sent('convertShortUrl')).toEqual([{ url: 'https://m/a?url_share_user_id=me' }])
})

test('a short link credits the user who shares it now', async () => {
  fakeServer({ convertShortUrl: { s_url: 'https://s/2' } })
  await reqShortUrl('https://m/c')
  // The uid is part of the key, so the link stored for "me" is not found for "other".
  actAs(USER_AUTH.AUTH_PHONE, 'other')
  expect(getShortUrl('https://m/c')).toBeUndefined()
})

test('a link that cannot be shortened stays long', async () => {
  const server = fakeServer({ convertShortUrl: refusal(errorCode.ERR_MSG_PARAM) })
  expect(await convertShortUrl('https://m/b')).toBe('https://m/b?url_share_user_id=me')
  server.answer({ convertShortUrl: offline })
  expect(await convertShortUrl('https://m/b')).toBe('https://m/b?url_share_user_id=me')
})

// The whole part before the underscore is looked up, so "dib" is not taken for "d". "t" is not in
// that table and gets its number from getArticleTypeById.
test.each([
  ['dib_1', 13],
  ['d_1', 12],
  ['i_1', 16],
  ['t_1', 1],
])('a visit of the shared page %s is reported as type %d', async (pageId, pageType) => {
  const server = fakeServer({ cmdbrowseShare: {} })
  setInfoFromArticle(pageId, 'you')
  // One millisecond short of the delay, nothing may have been sent.
  await vi.advanceTimersByTimeAsync(799)
  expect(server.arrived).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  const data = { page_id: pageId, page_type: pageType, share_user_id: 'you', item_id: '' }
  expect(server.sent('cmdbrowseShare')).toEqual([data])
})

test('only shared goods are reported', async () => {
  const server = fakeServer({ cmdMarketShareRecord: {} })
  // Without a goods id the call returns before sending.
  sendShareSuccess('', 't1')
  sendShareSuccess('g1')
  await vi.advanceTimersByTimeAsync(0)
  expect(server.sent('cmdMarketShareRecord')).toEqual([{ item_id: 'g1', page_id: '', page_type: 0, extra: {} }])
})
