import type { ActionName, DataOf } from '@/core/server/contract'
import { GONE } from '@/core/server/gone'
import { ignoreNoAnswer } from '@/core/server/noAnswer'
import { checkRsp, type ServerReply } from '@/core/server/serverReply'
import { sendRequest, tellRefusal } from './requests'

/** Whether a thing is gone after its deletion, be it by an earlier try whose reply was lost. */
export const isDeleted = (reply?: ServerReply) => checkRsp(reply) || (!!reply && GONE.includes(reply.retcode))

/** Deletes something of the user's, and answers whether it is gone. A refusal gets a message. */
export async function submitDeletion<Name extends ActionName>(name: Name, data: DataOf<Name>): Promise<boolean> {
  const reply = await sendRequest(name, data).catch(ignoreNoAnswer)
  if (isDeleted(reply)) return true
  if (reply) await tellRefusal(reply.retcode)
  return false
}
