import { requestBody, submitOrFail } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { sensitiveWords } from '@/core/tables/texts'

export const postGetCommentReply = (commentId: string, anchor: string) =>
  requestBody('commentReplyList', { commentId: String(commentId), anchor })

/** Fails without an answer: it would stand there twice. */
export const postPublishReply = async (reply: DataOf<'commentThreadReply'>) =>
  submitOrFail('commentThreadReply', { ...reply, commentId: String(reply.commentId) }, await sensitiveWords())

/** Nothing, and no message, for a reply that is gone */
export const queryReplyInfo = (id: string) => requestBody('queryReplyById', { id }, { showError: false })
