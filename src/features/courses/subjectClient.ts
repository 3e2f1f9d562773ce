import { checkRsp, requestBody, requestReply } from '@/core/client/requests'
import type { OnlineAppQuery } from './records'

export const getSubjectClassList = () => requestBody('getSubjectClassList', {})

/** A page of apps. A refusal gives nothing; without an answer it fails, which must not pass for a search without hits. */
export async function filterApp(query: OnlineAppQuery) {
  const reply = await requestReply('queryOnlieApp', query)
  return checkRsp(reply) ? reply.body : undefined
}
