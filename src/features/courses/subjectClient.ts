import { checkRsp, sendRequest } from '@/core/server/client'
import type { BodyOf, CommandName, DataOf } from '@/core/server/contract'
import { alertErrorString } from '@/core/server/errorText'
import type { OnlineAppQuery } from './records'

/** Null after a refusal. Without an answer it fails with NoAnswer, which useRecord and usePagedList catch. */
async function ask<Name extends CommandName>(name: Name, data: DataOf<Name>): Promise<BodyOf<Name> | null> {
  const reply = await sendRequest(name, data)
  if (checkRsp(reply)) return reply.body
  await alertErrorString(reply.retcode)
  return null
}

export const getSubjectClassList = () => ask('getSubjectClassList', {})

export const filterApp = (query: OnlineAppQuery) => ask('queryOnlieApp', query)
