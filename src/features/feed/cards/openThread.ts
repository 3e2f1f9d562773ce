import { goArticleDetail } from '@/core/app/appHelpers'
import { newThreadType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { push } from '@/kit/pages'

type Entry = Pick<ThreadInfo, 'threadId' | 'type' | 'diarybook_id'>

type Origin = {
  /** The place of the entry in its list */
  index: number
  category?: number
  comments?: number
  likes?: number
}

/** Opens an entry of a list on the page of its kind. */
export function openThread({ threadId, type, diarybook_id }: Entry, query: Origin = { index: 0 }) {
  const { VIDEO, DIARY, ASK } = newThreadType
  if (type === VIDEO) void push('/community/video/video-details', { id: threadId, index: query.index })
  else if (type === ASK) void push('/community/faqs/question-detail/question-detail', { questionId: threadId })
  else if (type === DIARY) goArticleDetail(threadId, { bid: diarybook_id, is_desc: 1, form: 'diary' })
  else goArticleDetail(threadId, query)
}
