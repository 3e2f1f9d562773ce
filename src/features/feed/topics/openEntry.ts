import { newThreadType } from '@/core/content/enums'
import { openQuestion, openThread } from '@/core/content/openThread'
import { commitTemporaryConfig } from '@/core/user/userConfig'
import { push } from '@/kit/pages'
import type { FeedItem } from '../records'

/** Opens an entry of a partition or a school on the page of its kind; `index` is its place in the list. */
export function openEntry(item: FeedItem, index: number, category = 0) {
  const { id, type, askId, diarybook_id, comments, likes } = item
  if (/^[sq]/.test(id)) commitTemporaryConfig('currSelectAnswers', item)
  const isDiaryBook = id.startsWith('d') && !diarybook_id && type !== newThreadType.VIDEO

  if (id.startsWith('s')) void push('/community/faqs/answer-detail/answer-detail', { questionId: askId, answerId: id })
  else if (id.startsWith('q')) openQuestion(id)
  else if (isDiaryBook) void push('/community/diary-detail/diary-detail', { book_id: id })
  else openThread({ threadId: id, type, diarybook_id }, { category, index, comments, likes })
}
