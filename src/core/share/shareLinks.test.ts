import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { command, sendRequest } from '@/core/server/client'
import {
  addShareUser,
  convertShortUrl,
  getShortUrl,
  reqShortUrl,
  sendShareSuccess,
  setInfoFromArticle,
} from './shareLinks'

const user = vi.hoisted(() => ({ getUid: '' }))

vi.mock('@/core/server/client', async () => ({
  ...(await import('@/core/server/command')),
  sendRequest: vi.fn(),
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))
vi.mock('@/core/server/config', () => ({}))
vi.mock('@/core/user/userConfig', () => ({ userInfo: user }))
vi.mock('@/core/content/social', () => ({ getArticleTypeById: () => 1 }))

const answer = (data: object) =>
  vi.mocked(sendRequest).mockResolvedValue({ data } as Awaited<ReturnType<typeof sendRequest>>)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  user.getUid = 'me'
  answer({ retcode: 0 })
})
afterEach(() => {
  vi.useRealTimers()
})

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
  answer({ retcode: 0, body: { s_url: 'https://s/1' } })
  const requests = [reqShortUrl('https://m/a'), reqShortUrl('https://m/a')]
  expect(getShortUrl('https://m/a')).toBeUndefined()
  await Promise.all(requests)
  expect(getShortUrl('https://m/a')).toBe('https://s/1')
  expect(sendRequest).toHaveBeenCalledExactlyOnceWith(command.convertShortUrl, {
    url: 'https://m/a?url_share_user_id=me',
  })
})

test('a short link credits the user who shares it now', async () => {
  answer({ retcode: 0, body: { s_url: 'https://s/2' } })
  await reqShortUrl('https://m/c')
  user.getUid = 'other'
  expect(getShortUrl('https://m/c')).toBeUndefined()
})

test('a link that cannot be shortened stays long', async () => {
  answer({ retcode: 1 })
  expect(await convertShortUrl('https://m/b')).toBe('https://m/b?url_share_user_id=me')
  vi.mocked(sendRequest).mockRejectedValue(new Error('offline'))
  expect(await convertShortUrl('https://m/b')).toBe('https://m/b?url_share_user_id=me')
})

test.each([
  ['dib_1', 13],
  ['d_1', 12],
  ['i_1', 16],
  ['t_1', 1],
])('a visit of the shared page %s is reported as type %d', (pageId, pageType) => {
  setInfoFromArticle(pageId, 'you')
  expect(sendRequest).not.toHaveBeenCalled()
  vi.advanceTimersByTime(800)
  const data = { page_id: pageId, page_type: pageType, share_user_id: 'you', item_id: '' }
  expect(sendRequest).toHaveBeenCalledExactlyOnceWith(command.cmdbrowseShare, data)
})

test('only shared goods are reported', () => {
  sendShareSuccess('', 't1')
  expect(sendRequest).not.toHaveBeenCalled()
  sendShareSuccess('g1')
  const data = { item_id: 'g1', page_id: '', page_type: 0, extra: {} }
  expect(sendRequest).toHaveBeenCalledExactlyOnceWith(command.cmdMarketShareRecord, data)
})
