import { requestBody, submit } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { sensitiveWords } from '@/core/tables/texts'

export const postGetCommentReply = (commentId: string, anchor: string) =>
  requestBody('commentReplyList', { commentId: String(commentId), anchor })

export const postPublishReply = async (reply: DataOf<'commentThreadReply'>) =>
  submit('commentThreadReply', { ...reply, commentId: String(reply.commentId) }, await sensitiveWords())

/** Nothing, and no message, for a reply that is gone */
export const queryReplyInfo = (id: string) => requestBody('queryReplyById', { id }, { showError: false })
