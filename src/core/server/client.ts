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
}

async function exchange<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  { showError = true }: Options,
  timeLimit?: number,
): Promise<ServerReply<Name>> {
  const { reply, sentToken } = await sendRequestPromise(name, data, timeLimit)
  if (showError) await showRetcodeToast(reply.retcode, sentToken)
  return reply
}

/**
 * The whole reply to what the user sends, for callers that tell codes apart. A refusal resolves too; without an answer it
 * fails with NoAnswer, which useRecord, usePagedList and oneAtATime catch.
 */
export const sendRequest = <Name extends CommandName>(name: Name, data: DataOf<Name>, options: Options = {}) =>
  exchange(name, data, options)

/** The same for what only reads: nothing depends on whether it has arrived, so it gives up early. */
export const requestReply = <Name extends CommandName>(name: Name, data: DataOf<Name>, options: Options = {}) =>
  exchange(name, data, options, READING_LIMIT)

/** For what a screen reads: the body, or nothing after a refusal or without an answer. */
export async function requestBody<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  options?: Options,
): Promise<BodyOf<Name> | undefined> {
  const reply = await requestReply(name, data, options).catch(ignoreNoAnswer)
  return checkRsp(reply) ? reply.body : undefined
}

/** For one thing that may be gone: as requestBody, but MISSING after a refusal with one of these codes. */
export async function requestRecord<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  goneCodes: readonly number[],
  options?: Options,
): Promise<BodyOf<Name> | typeof MISSING | undefined> {
  const reply = await requestReply(name, data, options).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  return reply && goneCodes.includes(reply.retcode) ? MISSING : undefined
}

/** For what a tap opens: as requestBody, but every refusal gets a message. */
export const requestOrTell = <Name extends CommandName>(name: Name, data: DataOf<Name>) =>
  bodyOrMessage(requestReply(name, data))

/** For what the user sends: as requestBody, but every refusal gets a message, by choice the screen's own. */
export const submit = <Name extends CommandName>(name: Name, data: DataOf<Name>, refusalMessage?: string) =>
  bodyOrMessage(sendRequest(name, data), refusalMessage)

async function bodyOrMessage<Name extends CommandName>(
  answer: Promise<ServerReply<Name>>,
  refusalMessage?: string,
): Promise<BodyOf<Name> | undefined> {
  const reply = await answer.catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  if (reply) await tellRefusal(reply.retcode, refusalMessage)
}

/** For what the app tells the server without waiting for the answer. */
export function sendReport<Name extends CommandName>(name: Name, data: DataOf<Name>) {
  void requestBody(name, data)
}
