import { goArticleDetail } from '@/core/app/appHelpers'
import { getBackPageRoute, setCurAsLastPage } from '@/core/app/pageStack'
import { push } from '@/kit/pages'
import { newThreadType } from './enums'
import type { ThreadInfo } from './records'

export type Openable = Pick<ThreadInfo, 'threadId' | 'type' | 'diarybook_id'>

type Origin = {
  /** The place of the entry in its list */
  index?: number
  category?: number
  comments?: number
  likes?: number
}

/** Opens an entry of a list on the page of its kind. */
export function openThread({ threadId, type, diarybook_id }: Openable, query: Origin = { index: 0 }) {
  const { VIDEO, DIARY, ASK } = newThreadType
  if (type === VIDEO) void push('/community/video/video-details', { id: threadId, index: query.index })
  else if (type === ASK) void push('/community/faqs/question-detail/question-detail', { questionId: threadId })
  else if (type === DIARY) goArticleDetail(threadId, { bid: diarybook_id, is_desc: 1, form: 'diary' })
  else goArticleDetail(threadId, query)
}

/** Opens a question, from which the user comes back to the page on top. */
export function openQuestion(questionId: string, query: { category?: number; isOther?: number } = {}) {
  setCurAsLastPage()
  void push('/community/faqs/question-detail/question-detail', {
    questionId,
    ...query,
    lastPageRoute: getBackPageRoute(),
  })
}
