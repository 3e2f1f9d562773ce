import { checkRsp, command, sendRequest } from '@/core/client'
import { articleClass } from '@/core/reportMgr'
import { checkUserAuth, USER_AUTH } from '@/core/userConfig'
import { likeOperate } from '@/core/util/social'
import type { FloorReply } from './records'

/** The like shows at once and stays, whatever the server answers. */
export function onLike(reply: FloorReply) {
  const operation = reply.is_like ? 0 : 1
  void likeOperate(reply.commentId, articleClass.infoComment, operation)
  if (!checkUserAuth(USER_AUTH.REGISTED)) return
  reply.is_like = operation
  reply.likes += operation ? 1 : -1
}

export async function deleteFloor(reply: FloorReply) {
  const { data } = await sendRequest(command.DeleteMyComment, { id: reply.commentId })
  if (checkRsp(data)) reply.is_deleted = 1
}
