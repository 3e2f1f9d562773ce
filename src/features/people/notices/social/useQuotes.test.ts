/*
 * Follows the quotes of one page from empty rows to loaded texts, then quotes again to show what
 * is reused. The number of arrived requests is checked along with the texts.
 */
import { expect, it, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import type { LikeNotice } from '../records'
import { useQuotes } from './useQuotes'

const like = (id: string, type: number, more: Partial<LikeNotice> = {}): LikeNotice => ({
  ...{ uid: 'u', name: '', portrait: '', id, type, timestamp: 0 },
  ...{ threadId_delete: 0, commendId_delete: 0, id_delete: 0, ...more },
})

it('takes only the flags for deletion, loses no row to a failed request, and asks for nothing twice', async () => {
  actAs()
  const { arrived } = fakeServer({
    viewThread: offline,
    diaryDetail: { title: '', content_html: '[{"type":"t_0","content":"今天"}]' },
    viewSpecialComments: { comments_list: [{ commentId: 'c1', contentHtml: '看图', thumbnails: ['a.png'] }] },
  })
  const { quote, rowOf } = useOnPage(useQuotes)
  // The offline t1 must end as '' without costing d1 and c1 their words.
  const page = [like('d1', 10), like('c1', 2), like('r1', 3, { id_delete: 1 }), like('t1', 1), like('t1', 1)]
  const shown = () => page.map(rowOf).map(({ text, isDeleted }) => (isDeleted ? 'deleted' : text))

  quote(page)
  expect(shown()).toEqual([undefined, undefined, 'deleted', undefined, undefined])
  await vi.waitFor(() => expect(shown()).toEqual(['今天', '看图{图片}', 'deleted', '', '']))
  // One for t1 despite its two rows, one for d1 and one for the comments; the deleted r1 asks for
  // nothing.
  expect(arrived).toHaveLength(3)

  quote(page.slice(0, 2))
  quote([like('d2', 10)])
  await vi.waitFor(() => expect(rowOf(like('d2', 10)).text).toBe('今天'))
  // d1 and c1 already have their words, so only d2 adds a request.
  expect(arrived).toHaveLength(4)
})
