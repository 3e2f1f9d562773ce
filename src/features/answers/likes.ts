import { articleClass } from '@/core/content/enums'
import { likeOperate } from '@/core/content/people/social'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import type { AnswerInfo, AnswerReplyInfo } from './records'

/** The like shows at once and stays, whatever the server answers. Gives by how much the count changes. */
function turnLike(record: { is_self_like: number | boolean }, id: string, likeClass: number) {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return 0
  const operation = record.is_self_like ? 0 : 1
  record.is_self_like = operation
  void likeOperate(id, likeClass, operation)
  return operation ? 1 : -1
}

export function onLikeAnswer(answer: AnswerInfo) {
  answer.likes += turnLike(answer, answer.answer_id, articleClass.answer)
}

export function onLikeReply(reply: AnswerReplyInfo) {
  if (!reply.is_deleted) reply.like_count += turnLike(reply, reply.replyId, articleClass.commentReply)
}
