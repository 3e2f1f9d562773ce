import { submitDeletion } from '@/core/client/deletion'
import type { FloorReply } from '@/core/content/comments/records'
import { articleClass } from '@/core/content/enums'
import { likeOperate } from '@/core/content/people/social'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'

/** The like shows at once and stays, whatever the server answers. */
export function onLike(reply: FloorReply) {
  const operation = reply.is_like ? 0 : 1
  void likeOperate(reply.commentId, articleClass.infoComment, operation)
  if (!checkUserAuth(USER_AUTH.REGISTED)) return
  reply.is_like = operation
  reply.likes += operation ? 1 : -1
}

export async function deleteFloor(reply: FloorReply) {
  if (await submitDeletion('DeleteMyComment', { id: reply.commentId })) reply.is_deleted = 1
}
