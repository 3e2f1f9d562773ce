import { sendRequest, tellRefusal } from './client'
import type { ActionName, DataOf } from './contract'
import { errorCode } from './errorCode'
import { ignoreNoAnswer } from './noAnswer'
import { checkRsp, type ServerReply } from './serverReply'

const GONE: number[] = [
  errorCode.ERR_TARGET_DELETED,
  errorCode.ERR_TARGET_NOT_EXISTS,
  errorCode.ERR_THREAD_NOT_EXIST,
  errorCode.ERR_DIARY_NOT_EXIST,
  errorCode.ERR_DIARY_BOOK_NOT_EXIST,
  errorCode.ERR_ASK_NOT_EXIST,
  errorCode.ERR_ANSWER_ID_NOT_EXIST,
  errorCode.ERR_COMMENT_NOT_EXIST,
  errorCode.ERR_REPLY_NOT_EXIST,
  errorCode.ERR_REPLY_NO_EXISTENT,
  errorCode.ERR_APP_REVIEWS_NOT_EXIST,
]

/** Whether a thing is gone after its deletion, be it by an earlier try whose reply was lost. */
export const isDeleted = (reply?: ServerReply) => checkRsp(reply) || (!!reply && GONE.includes(reply.retcode))

/** Deletes something of the user's, and answers whether it is gone. A refusal gets a message. */
export async function submitDeletion<Name extends ActionName>(name: Name, data: DataOf<Name>): Promise<boolean> {
  const reply = await sendRequest(name, data).catch(ignoreNoAnswer)
  if (isDeleted(reply)) return true
  if (reply) await tellRefusal(reply.retcode)
  return false
}
