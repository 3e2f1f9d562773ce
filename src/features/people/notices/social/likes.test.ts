/*
 * Runs goToDetailPage against a fake server and mocked navigation, and compares the opened address
 * for a liked video, for comments under threads and a diary entry, and for a reply under an
 * answer.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import type { LikeNotice } from '../records'
import { goToDetailPage } from './likes'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

beforeEach(() => {
  // Calls recorded by the mocked push would otherwise carry over into the next case.
  vi.clearAllMocks()
  actAs()
})

const like = (id: string, type: number, more: Partial<LikeNotice> = {}): LikeNotice => ({
  ...{ uid: 'u', name: '', portrait: '', id, type, timestamp: 0 },
  ...{ threadId_delete: 0, commendId_delete: 0, id_delete: 0, ...more },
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
  // Type 2 makes t2 the video, so t1 and t2 take different branches. The d9 and 14 below come back
  // as bid and category in the diary's address.
  fakeServer({
    viewThread: ({ threadId }) => ({ type: threadId === 't2' ? 2 : 0 }),
    viewCommentsList: { comments_list: [{}] },
    diaryDetail: { book_id: 'd9' },
    dirayBookDetail: { tag_dist: [14] },
  })
  await goToDetailPage({ ...notice, kind: 'post', isDeleted: false, text: '' })
  expect(openedPages()).toEqual([expect.stringContaining(page)])
})
