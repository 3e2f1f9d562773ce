import type { ActionName, BodyOf, CommandName, DataOf, ReadingName } from '@/core/server/contract'
import { GONE } from '@/core/server/gone'
import { ignoreNoAnswer, NotSent } from '@/core/server/noAnswer'
import { READING_LIMIT, sendRequestPromise, type Terms } from '@/core/server/requestQueue'
import { checkRsp, type ServerReply } from '@/core/server/serverReply'
import { isPageOfLostUser } from '@/core/session/lostUser'
import { checkUserAuth, checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { showRetcodeToast, tellLostSession, tellRefusal, tellUnread } from './errorText'
import { MISSING } from './missing'

export { errorCode } from '@/core/server/errorCode'
export { ignoreNoAnswer } from '@/core/server/noAnswer'
export type { ServerReply } from '@/core/server/serverReply'
export { checkRsp, tellRefusal }

interface Options extends Pick<Terms, 'canBeOvertaken' | 'canWait' | 'isNeeded'> {
  /** Tells the user why the command failed; a function says so of a code. */
  showError?: boolean | ((code: number) => Promise<boolean>)
}

async function exchange<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  { showError = true, ...options }: Options = {},
  terms: Terms,
): Promise<ServerReply<Name>> {
  const { reply, sentToken } = await sendRequestPromise(name, data, { ...terms, ...options })
  const isTold = typeof showError === 'function' ? await showError(reply.retcode) : showError
  if (isTold) await showRetcodeToast(reply.retcode, sentToken)
  return reply
}

async function bodyFrom<Name extends CommandName>(
  answer: Promise<ServerReply<Name>>,
): Promise<BodyOf<Name> | undefined> {
  const reply = await answer.catch(ignoreNoAnswer)
  return checkRsp(reply) ? reply.body : undefined
}

// What only reads gives up early: nothing depends on whether it has arrived, and all screens wait behind it.

/**
 * The whole reply, for callers that tell codes apart. A refusal resolves too; without an answer it fails with NoAnswer,
 * which useRecord, usePagedList and oneAtATime catch.
 */
export const requestReply = <Name extends ReadingName>(name: Name, data: DataOf<Name>, options?: Options) =>
  exchange(name, data, options, { timeLimit: READING_LIMIT })

/** The body, or nothing after a refusal or without an answer. Either way the user is told. */
export async function requestBody<Name extends ReadingName>(
  name: Name,
  data: DataOf<Name>,
  options: Options = {},
): Promise<BodyOf<Name> | undefined> {
  const reply = await requestReply(name, data, options).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  if (reply && options.showError !== false) tellUnread(reply.retcode)
}

/** For one thing that may be gone: as requestBody, but MISSING when the server says so, by choice with codes of its own. */
export async function requestRecord<Name extends ReadingName>(
  name: Name,
  data: DataOf<Name>,
  { alsoGone = [], ...options }: Options & { alsoGone?: readonly number[] } = {},
): Promise<BodyOf<Name> | typeof MISSING | undefined> {
  const reply = await requestReply(name, data, options).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  if (reply && [...GONE, ...alsoGone].includes(reply.retcode)) return MISSING
  if (reply && options.showError !== false) tellUnread(reply.retcode)
}

/** What changes something keeps its order, and stays that of the user who is signed in now. */
function change<Name extends ActionName>(name: Name, data: DataOf<Name>, options?: Options, timeLimit?: number) {
  const sender = checkUserAuth(USER_AUTH.REGISTED) ? userInfo.getUid : undefined
  return exchange(name, data, options, { timeLimit, sender, isChange: true })
}

// What the user does is given its time, for she would not know whether it was done.

/**
 * As requestReply, for what the user does. It goes out as hers or not at all: once she has lost her session, a visitor
 * stands in, whose it isn't.
 */
export async function sendRequest<Name extends ActionName>(name: Name, data: DataOf<Name>, options?: Options) {
  if (isPageOfLostUser()) {
    checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)
    throw new NotSent(name)
  }
  try {
    return await change(name, data, options)
  } catch (error) {
    if (error instanceof NotSent) tellLostSession()
    throw error
  }
}

/** For what the user does: as requestBody, but every refusal gets a message, by choice the screen's own. */
export const submit = <Name extends ActionName>(name: Name, data: DataOf<Name>, refusalMessage?: string) =>
  submitOrFail(name, data, refusalMessage).catch(ignoreNoAnswer)

/** As submit, but without an answer it fails with NoAnswer, for `warnOfUnknownOutcome`. */
export async function submitOrFail<Name extends ActionName>(
  name: Name,
  data: DataOf<Name>,
  refusalMessage?: string,
): Promise<BodyOf<Name> | undefined> {
  const reply = await sendRequest(name, data)
  if (checkRsp(reply)) return reply.body
  await tellRefusal(reply.retcode, refusalMessage)
}

/** For what the app changes by itself, and the next page may show: as requestBody. It gives up early too. */
export const sendChange = <Name extends ActionName>(name: Name, data: DataOf<Name>, options?: Options) =>
  bodyFrom(change(name, data, options, READING_LIMIT))

/**
 * For what the app only lets the server know. It goes after what pages ask for, and before what the user does next, unless
 * it can be overtaken.
 */
export const sendReport = <Name extends ActionName>(
  name: Name,
  data: DataOf<Name>,
  options?: Pick<Terms, 'canBeOvertaken'>,
) => void sendChange(name, data, { canWait: true, ...options })
