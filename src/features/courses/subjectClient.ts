import { checkRsp, requestBody, sendRequest } from '@/core/server/client'
import type { OnlineAppQuery } from './records'

export const getSubjectClassList = () => requestBody('getSubjectClassList', {})

/** A page of apps. A refusal gives nothing; without an answer it fails, which must not pass for a search without hits. */
export async function filterApp(query: OnlineAppQuery) {
  const reply = await sendRequest('queryOnlieApp', query, { isReading: true })
  return checkRsp(reply) ? reply.body : undefined
}
