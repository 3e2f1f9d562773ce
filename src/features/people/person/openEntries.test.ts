/*
 * Checks which page a user's reply opens, either at the reply itself or at the content it belongs
 * to. The first letter of `original_id` separates questions and diary entries from threads, and
 * the fake server decides whether a thread is a video.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import type { UserReply } from './commands'
import { goCommentDetail, gotoArticleDetail } from './openEntries'

vi.mock('@/kit/pages')
// `void` matters: `mockClear` returns the mock, and Vitest would call a function returned from
// `beforeEach` as a cleanup.
beforeEach(() => void vi.mocked(push).mockClear())

const replyOn = (original_id: string): UserReply => ({
  ...{ replyId: 'r2', to_reply_id: 'r1', comment_id: 'c1', commentId: 'c1', original_id },
  ...{ original_title: '', original_delete: 0, content: '', ts: 0, likes: 0, replies: 0 },
})

test.each([
  ['q1', goCommentDetail, 'answer-detail?questionId=q1&answerId=c1&source=notice&id=r2&refpleyId=r1'],
  ['t1', goCommentDetail, 'comment-detail?category=0&threadId=t1&pageType=0&commentId=c1&source=notice&id=r2'],
  ['t1', gotoArticleDetail, 'news?id=t1&source=notice&comments=2&commendId=c1&type=1&isComment=1'],
  ['t-video', gotoArticleDetail, 'video-details?id=t-video&source=notice&comments=2&commendId=c1'],
  ['d2', gotoArticleDetail, 'news?id=d2&bid=d1&category=14&form=diary'],
])('a reply on %s leads to its page (%#)', async (id, open, address) => {
  // The two entries of the comments list become `comments=2` in the addresses, and the diary
  // replies supply `bid=d1` and `category=14`.
  fakeServer({
    viewThread: ({ threadId }) => ({ type: threadId === 't-video' ? newThreadType.VIDEO : newThreadType.DEFAULT }),
    viewCommentsList: { comments_list: [{}, {}] },
    diaryDetail: { book_id: 'd1' },
    dirayBookDetail: { tag_dist: [14] },
  })
  await open(replyOn(id))
  // Comparing the whole list also proves that no second page was opened.
  expect(openedPages()).toEqual([expect.stringContaining(address)])
})
