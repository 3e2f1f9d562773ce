/*
 * Picks the page for a work by its `page_type` and, for posts alone, by its `sub_type`.
 */
import { goArticleDetail } from '@/core/content/threads/openThread'
import { push } from '@/kit/pages'
import { type CreatorWork, eWorkPage, eWorkPost } from '../records'

/** Opens a work on the page of its kind. An unknown kind opens nothing. */
export function goWorkDetail({ _id, page_type, sub_type, bookid }: CreatorWork) {
  // A post that is neither article nor video matches no later branch either, so nothing opens. A
  // diary entry passes its book along as `bid`, whereas a diary book is opened by its own id.
  const isPost = page_type === eWorkPage.post
  if (isPost && sub_type === eWorkPost.article) goArticleDetail(_id)
  else if (isPost && sub_type === eWorkPost.video) void push('/community/video/video-details', { id: _id })
  else if (page_type === eWorkPage.diary) goArticleDetail(_id, { bid: bookid, form: 'diary' })
  else if (page_type === eWorkPage.diaryBook) void push('/community/diary-detail/diary-detail', { book_id: _id })
  else if (page_type === eWorkPage.answer) void push('/community/faqs/answer-detail/answer-detail', { answerId: _id })
}
