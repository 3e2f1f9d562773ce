import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import type { LikeNotice } from '../records'
import { fillLikes, goToDetailPage } from './likes'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})

const like = (id: string, type: number, more: Partial<LikeNotice> = {}): LikeNotice => ({
  ...{ uid: 'u', name: '', portrait: '', id, type, timestamp: 0 },
  ...{ threadId_delete: 0, commendId_delete: 0, id_delete: 0, ...more },
})

it('takes only the flags for deletion, and loses no row to a failed fetch', async () => {
  const { arrived } = fakeServer({
    viewThread: offline,
    diaryDetail: { title: '', content_html: '[{"type":"t_0","content":"今天"}]' },
    viewSpecialComments: { comments_list: [{ commentId: 'c1', contentHtml: '看图', thumbnails: ['a.png'] }] },
  })
  const rows = await fillLikes([
    like('d1', 10),
    like('c1', 2),
    like('r1', 3, { id_delete: 1 }),
    like('t1', 1),
    like('t1', 1),
  ])
  const shown = rows.map(({ text, isDeleted }) => (isDeleted ? 'deleted' : text))
  expect(shown).toEqual(['今天', '看图{图片}', 'deleted', '', ''])
  expect(arrived).toHaveLength(3)
})

it.each([
  [like('t2', 1), 'video-details?id=t2'],
  [like('c1', 2, { threadId: 't2', floor: 8 }), 'video-details?id=t2&source=notice&comments=1&commendId=c1&floor=8'],
  [
    like('c1', 2, { threadId: 't1', threadType: 1, floor: 8 }),
    'news?id=t1&source=notice&comments=1&commendId=c1&floor=8&type=1',
  ],
  [like('c1', 11, { threadId: 'd1', floor: 8 }), 'news?id=d1&bid=d9&category=14&form=diary&floor=8'],
  [like('r1', 3, { threadId: 's1' }), 'answerId=s1&isBack=1&isOther=1'],
])('opens what %# stands under by its kind', async (notice, page) => {
  fakeServer({
    viewThread: ({ threadId }) => ({ type: threadId === 't2' ? 2 : 0 }),
    viewCommentsList: { comments_list: [{}] },
    diaryDetail: { book_id: 'd9' },
    dirayBookDetail: { tag_dist: [14] },
  })
  await goToDetailPage({ ...notice, kind: 'post', isDeleted: false, text: '' })
  expect(openedPages()).toEqual([expect.stringContaining(page)])
})
