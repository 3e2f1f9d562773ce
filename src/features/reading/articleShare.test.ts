/*
 * Checks the path under which an article is shared and the card that goes with it. The picture and
 * table helpers are replaced by stubs that return readable strings, so an expected image such as
 * 'full t' tells which source was chosen.
 */
import { expect, it, vi } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { EasyShare } from '@/core/share/share'
import { testArticle, testBook } from '@/testing/testArticle'
import { onShare, sharePath } from './articleShare'

vi.mock('@/core/share/share', () => ({ EasyShare: vi.fn() }))
vi.mock('@/core/format/pictures', () => ({ getUpImageFullUrl: (path: string) => `full ${path}` }))
vi.mock('@/core/tables/dataMgr', () => ({ getImageRoute: async (name: string) => name }))

const PAGE = '/pages/index/news/news'

// The order of the parameters counts, since whole strings are compared. An empty query value stays
// in the path as `source=`.
it.each([
  ['t1', testArticle(), {}, `${PAGE}?id=t1&share=1&partitionId=13`],
  ['t1', testArticle({ category: 0 }), { index: '3', source: '' }, `${PAGE}?id=t1&share=1&index=3&source=`],
  ['d1', testArticle({ book: testBook }), {}, `${PAGE}?bid=d9&form=diary&share=1&id=d1&page_id=d9&page_type=2`],
])('shares %s by its path', (id, article, query, path) => {
  expect(sharePath(id, article, query)).toBe(path)
})

const picture = (content: string) => ({ type: 'p_0', content })

// A thumbnail goes before the pictures of the text. Without one the second picture is taken, so an
// article with a single picture falls back to the logo.
it.each([
  ['the first thumbnail', { thumbnails: ['t', 'u'] }, 'full t', ['a', 'b']],
  ['the second picture', {}, 'full b', ['a', 'b']],
  ['the logo', {}, 'icon_logo', ['a']],
])('shows %s on the card', async (_, more, image, pictures) => {
  const contentHtml = JSON.stringify([{ type: 't_0', content: '正文' }, ...pictures.map(picture)])
  const item = { type: eShareType.wechat, name: '', icon: '' }
  await onShare(item, 't1', testArticle({ contentHtml, ...more }), {})
  const url = expect.stringContaining('?id=t1&share=1')
  expect(EasyShare).toHaveBeenLastCalledWith({ type: item.type }, '标题', '正文', image, url, 't1', 'u1')
})
