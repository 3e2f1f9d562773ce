import { newThreadType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { goArticleDetail, openQuestion, openThread } from '@/core/content/threads/openThread'
import { ePageFromType } from '@/features/mall'
import { push } from '@/kit/pages'

type Entry = Pick<ThreadInfo, 'threadId' | 'type' | 'video_id' | 'diarybook_id' | 'comments' | 'likes'>

/** Opens an entry of an app's forum on the page of its kind. The reader learns that it came from the app's page. */
export function openForumEntry(entry: Entry, index: number, circleId: string) {
  const { threadId, type, video_id, diarybook_id, comments, likes } = entry
  const formType = ePageFromType.appDetail
  if (video_id) return void push('/community/video/video-details', { id: threadId })
  switch (type) {
    case newThreadType.ASK:
      return openQuestion(threadId)
    case newThreadType.DIARY:
      return goArticleDetail(threadId, { bid: diarybook_id, circle_id: circleId, is_desc: 1, form: 'diary', formType })
    default:
      return goArticleDetail(threadId, { category: 40, index, comments, likes, from: 'shop', goodId: '', formType })
  }
}

/** Not used yet. Opens an entry by its kind alone, as recommendations are opened. */
export function goRecommendArticleDetail({ threadId, type, diarybook_id, comments, likes }: Entry) {
  if (type === newThreadType.ASK) openQuestion(threadId, { category: 0, isOther: 1 })
  else openThread({ threadId, type, diarybook_id }, { category: 0, comments, likes })
}
