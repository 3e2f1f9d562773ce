/*
 * Checks the link that an article is shared by and the picture, summary and ids handed to
 * `EasyShare`, which is mocked so that no channel is opened.
 */
import { expect, it, vi } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { EasyShare } from '@/core/share/share'
import { fakeServer } from '@/testing/fakeServer'
import { testArticle, testBook } from '@/testing/testArticle'
import { onShare, sharePath } from './articleShare'

vi.mock('@/core/share/share', async (original) => ({ ...(await original<object>()), EasyShare: vi.fn() }))

const PAGE = '/pages/index/news/news'

// A category of 0 drops `partitionId`, while an empty `source` stays because only an undefined one
// is left out. An article with a book gets the diary form of the path, without a partition.
it.each([
  ['t1', testArticle(), {}, `${PAGE}?id=t1&share=1&partitionId=13`],
  ['t1', testArticle({ category: 0 }), { index: '3', source: '' }, `${PAGE}?id=t1&share=1&index=3&source=`],
  ['d1', testArticle({ book: testBook }), {}, `${PAGE}?bid=d9&form=diary&share=1&id=d1&page_id=d9&page_type=2`],
])('shares %s by its path', (id, article, query, path) => {
  expect(sharePath(id, article, query)).toBe(path)
})

const picture = (content: string) => ({ type: 'p_0', content })

it.each([
  ['the first thumbnail', { thumbnails: ['t.png', 'u.png'] }, 't.png', ['a.png', 'b.png']],
  ['the second picture', {}, 'b.png', ['a.png', 'b.png']],
  ['the logo', {}, 'logo', ['a.png']],
])('shows %s on the card', async (_, more, image, pictures) => {
  fakeServer()
  // The text block comes first, so 'b.png' is the third block but the second picture; this shows
  // that text is not counted.
  const contentHtml = JSON.stringify([{ type: 't_0', content: '正文' }, ...pictures.map(picture)])
  const item = { type: eShareType.wechat, name: '', icon: '' }
  await onShare(item, 't1', testArticle({ contentHtml, ...more }), {})
  const url = expect.stringContaining('?id=t1&share=1')
  expect(EasyShare).toHaveBeenLastCalledWith(
    { type: item.type },
    '标题',
    '正文',
    expect.stringContaining(image),
    url,
    't1',
    'u1',
  )
})
