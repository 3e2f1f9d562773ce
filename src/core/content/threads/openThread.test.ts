/*
 * Checks what goArticleDetail hands to push, with and without extra query values.
 */
import { expect, it, vi } from 'vitest'
import { push } from '@/kit/pages'
import { goArticleDetail } from './openThread'

vi.mock('@/kit/pages')

it.each([
  ['t1', { category: 3, source: 'a b' }, ['/pages/index/news/news', { id: 't1', category: 3, source: 'a b' }]],
  ['t1', undefined, ['/pages/index/news/news', { id: 't1' }]],
  ['', {}, []],
])('opens the article "%s" with %o', (id, extra, opened) => {
  vi.mocked(push).mockClear()
  goArticleDetail(id, extra)
  // Flattening turns the one call into its arguments, and no call into [].
  expect(vi.mocked(push).mock.calls.flat()).toEqual(opened)
})
