import { checkRsp, requestReply } from '@/core/client/requests'
import type { ThreadInfo } from '@/core/content/records'
import { goArticleDetail } from '@/core/content/threads/openThread'
import { oneAtATime } from '@/core/use/oneAtATime'

/** Opens a school's news or thread in the reader, which is told how many comments their first page has. */
export const openNews = oneAtATime(async ({ threadId, tag_dist }: Pick<ThreadInfo, 'threadId' | 'tag_dist'>) => {
  const pageType = threadId.startsWith('f') ? 0 : 1
  const reply = await requestReply('viewCommentsList', { pageId: threadId, anchor: '', pageType })
  const comments = checkRsp(reply) ? (reply.body.comments_list?.length ?? 0) : 0
  goArticleDetail(threadId, { category: tag_dist?.at(-1), comments })
})
