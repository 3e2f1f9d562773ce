/*
 * Changes the record of a floor in place when the user likes or deletes it. A like doesn't wait
 * for the answer, while a deletion is marked after the answer has passed checkRsp.
 */
import { articleClass } from '@/core/content/reportMgr'
import { likeOperate } from '@/core/content/social'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { checkUserAuth, USER_AUTH } from '@/core/user/userConfig'
import type { FloorReply } from './records'

/** The like shows at once and stays, whatever the server answers. */
export function onLike(reply: FloorReply) {
  const operation = reply.is_like ? 0 : 1
  void likeOperate(reply.commentId, articleClass.infoComment, operation)
  // likeOperate has already been called when this check fails; the record then keeps its count.
  if (!checkUserAuth(USER_AUTH.REGISTED)) return
  reply.is_like = operation
  reply.likes += operation ? 1 : -1
}

export async function deleteFloor(reply: FloorReply) {
  const { data } = await sendRequest(command.DeleteMyComment, { id: reply.commentId })
  if (checkRsp(data)) reply.is_deleted = 1
}
