/*
 * Names the kind of a collected item and opens its page. The name follows from the first letter of
 * threadId, while the page is chosen by param2; in both, param3 tells a video thread from an
 * ordinary one.
 */
import { ePageArticleType, newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer } from '@/core/content/threads/openThread'
import { push } from '@/kit/pages'
import type { CollectNotice } from '../records'

export function collectedKind({ threadId, param3 }: CollectNotice) {
  if (threadId.startsWith('q')) return '回答'
  if (threadId.startsWith('d')) return '日记本'
  return param3 === newThreadType.VIDEO ? '视频贴' : '主题贴'
}

export function goToDetailCollectPage({
  threadId,
  id,
  param2,
  param3,
  tag_dist,
  tag_content,
  comments,
}: CollectNotice) {
  // Any other param2 opens nothing and gives undefined. The tags matter only for a diary book, and
  // the comment count only for an ordinary thread.
  switch (param2) {
    case ePageArticleType.ThreadArticle:
      if (param3 === newThreadType.VIDEO) return push('/community/video/video-details', { id: threadId })
      return goArticleDetail(threadId, { commendId: '', type: '', source: '', comments })
    case ePageArticleType.Answer:
      return openAnswer(id, threadId, { isBack: 1, isOther: 1 })
    case ePageArticleType.DiaryBook:
      return push('/community/diary-detail/diary-detail', {
        book_id: threadId,
        categoryId: tag_dist[0],
        tagContent: encodeURIComponent(JSON.stringify(tag_content)),
      })
  }
}
