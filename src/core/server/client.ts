import type { BodyOf, CommandName, DataOf } from './contract'
import { showRetcodeToast, tellRefusal } from './errorText'
import { MISSING } from './missing'
import { ignoreNoAnswer } from './noAnswer'
import { READING_LIMIT, sendRequestPromise } from './requestQueue'
import { checkRsp, type ServerReply } from './serverReply'

export { errorCode } from './errorCode'
export { ignoreNoAnswer } from './noAnswer'
export type { ServerReply } from './serverReply'
export { checkRsp, tellRefusal }

interface Options {
  /** Tells the user why the command failed, where there is a text for it */
  showError?: boolean
  /** Nothing depends on whether the command has arrived, so it gives up early. */
  isReading?: boolean
}

/**
 * The whole reply, for callers that tell codes apart. A refusal resolves too; without an answer it fails with NoAnswer,
 * which useRecord, usePagedList and oneAtATime catch.
 */
export async function sendRequest<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  { showError = true, isReading = false }: Options = {},
): Promise<ServerReply<Name>> {
  const { reply, sentToken } = await sendRequestPromise(name, data, isReading ? READING_LIMIT : undefined)
  if (showError) await showRetcodeToast(reply.retcode, sentToken)
  return reply
}

/** For what a screen reads: the body, or nothing after a refusal or without an answer. */
export async function requestBody<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  options?: Options,
): Promise<BodyOf<Name> | undefined> {
  const reply = await sendRequest(name, data, { isReading: true, ...options }).catch(ignoreNoAnswer)
  return checkRsp(reply) ? reply.body : undefined
}

/** For one thing that may be gone: as requestBody, but MISSING after a refusal with one of these codes. */
export async function requestRecord<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  goneCodes: readonly number[],
  options?: Options,
): Promise<BodyOf<Name> | typeof MISSING | undefined> {
  const reply = await sendRequest(name, data, { isReading: true, ...options }).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  return reply && goneCodes.includes(reply.retcode) ? MISSING : undefined
}

/** For what the user sends: as requestBody, but every refusal gets a message, by choice the screen's own. */
export async function submit<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  refusalMessage?: string,
): Promise<BodyOf<Name> | undefined> {
  const reply = await sendRequest(name, data).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  if (reply) await tellRefusal(reply.retcode, refusalMessage)
}

/** For what the app tells the server without waiting for the answer. */
export function sendReport<Name extends CommandName>(name: Name, data: DataOf<Name>) {
  void requestBody(name, data)
}
