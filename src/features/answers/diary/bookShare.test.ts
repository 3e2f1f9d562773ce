/*
 * Checks the path of a shared diary book: the promotion values are added when `come_from` is
 * 'extender', and a missing category stays in the path as an empty value.
 */
import { expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import type { Query } from '@/kit/pages'
import '@/testing/appPages'
import { getSharePath } from './bookShare'

it.each<[Query, string]>([
  [{}, ''],
  [{ categoryId: '14', come_from: 'extender' }, '14&creator_uid=u1&share_uid=u2&page_id=d30&page_type=2'],
])('shares the page opened with %o', (query, rest) => {
  vi.spyOn(userInfo, 'getUid', 'get').mockReturnValue('u2')
  expect(getSharePath({ book_id: 'd30', ...query }, 'u1')).toBe(
    `/community/diary-detail/diary-detail?book_id=d30&share=1&categoryId=${rest}`,
  )
})
