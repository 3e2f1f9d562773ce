import { checkRsp, sendRequest } from './client'
import type { BodyOf, CommandName, DataOf } from './contract'
import { alertErrorString } from './errorText'

/** The body; a refusal gives nothing and shows the message of its code. Without an answer it fails with NoAnswer. */
export async function requestOrAlert<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
): Promise<BodyOf<Name> | undefined> {
  const reply = await sendRequest(name, data)
  if (checkRsp(reply)) return reply.body
  await alertErrorString(reply.retcode)
}
