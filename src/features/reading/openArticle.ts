import { goArticleDetail } from '@/core/appHelpers'
import { newThreadType } from '@/core/util/enums'
import { push } from '@/kit/pages'

interface Entry {
  threadId: string
  type?: number
  diarybook_id?: string
}

/** Opens an entry of a list on the page of its kind. `index` is its place in the list. */
export function openArticle({ threadId, type, diarybook_id }: Entry, index = 0) {
  const { VIDEO, DIARY, ASK } = newThreadType
  if (type === VIDEO) void push(`/community/video/video-details?id=${threadId}&index=${index}`)
  else if (type === ASK) void push(`/community/faqs/question-detail/question-detail?questionId=${threadId}`)
  else if (type === DIARY) goArticleDetail(threadId, { bid: diarybook_id, is_desc: 1, form: 'diary' })
  else goArticleDetail(threadId, { index })
}
