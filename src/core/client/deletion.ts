import { shallowReactive } from 'vue'
import type { ActionName, DataOf } from '@/core/server/contract'
import { GONE } from '@/core/server/gone'
import { ignoreNoAnswer } from '@/core/server/noAnswer'
import { checkRsp, type ServerReply } from '@/core/server/serverReply'
import { sendRequest, tellRefusal } from './requests'

/** Whether a thing is gone after its deletion, be it by an earlier try whose reply was lost. */
export const isDeleted = (reply?: ServerReply) => checkRsp(reply) || (!!reply && GONE.includes(reply.retcode))

const gone = shallowReactive(new Set<string>())

/** The ids of content begin with a letter for its kind. Others would be taken for one another. */
const isContent = (id: unknown): id is string => /^[a-z]/.test(String(id))

/** Whether the user has deleted it in this run, or found it deleted. It is reactive, and usePagedList asks it. */
export const isGone = (id: string) => gone.has(id)

export const noteGone = (id: string) => void gone.add(id)

/** Deletes something of the user's, which the data names, and answers whether it is gone. A refusal gets a message. */
export async function submitDeletion<Name extends ActionName>(name: Name, data: DataOf<Name>): Promise<boolean> {
  const reply = await sendRequest(name, data).catch(ignoreNoAnswer)
  if (isDeleted(reply)) {
    for (const id of Object.values(data)) if (isContent(id)) noteGone(id)
    return true
  }
  if (reply) await tellRefusal(reply.retcode)
  return false
}
