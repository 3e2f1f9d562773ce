import type { ActionName, BodyOf, DataOf } from '@/core/server/contract'
import { errorCode } from '@/core/server/errorCode'
import { ignoreNoAnswer, NotSent } from '@/core/server/noAnswer'
import { checkRsp, type Refusal, type Success } from '@/core/server/serverReply'
import { userInfo } from '@/core/session/userInfo'
import { sendRequest, tellRefusal } from './requests'

/** How the refusal of an action that can be done only once says that it was done */
interface Once<Body> {
  /** The codes with which the server refuses what it has done already */
  codes: readonly number[]
  /** They say so by themselves. Without it, only after a try of the very same that got no answer. */
  always?: boolean
  /**
   * Needed where these codes have other causes too: asks what shows the truth, and answers as the first try would have, as
   * far as that can be known, or nothing if the action was never done.
   */
  findOutcome?(): Promise<Partial<Body> | undefined>
}

type OnceReply<Name extends ActionName> = Success<Partial<BodyOf<Name>>> | Refusal<object>

/** The actions that got no answer, so that the server may have obeyed them */
const unanswered = new Set<string>()

/** As sendRequest, but what the server has done already ends as a success. */
export async function sendOnce<Name extends ActionName>(
  name: Name,
  data: DataOf<Name>,
  { codes, always, findOutcome = async () => ({}) }: Once<Partial<BodyOf<Name>>>,
): Promise<OnceReply<Name>> {
  const action = JSON.stringify([userInfo.getUid, name, data])
  let outcome: Partial<BodyOf<Name>> | undefined

  async function isRefused(code: number) {
    if (codes.includes(code) && (always || unanswered.has(action))) outcome = await findOutcome()
    return !outcome
  }

  try {
    const reply = await sendRequest(name, data, { showError: isRefused })
    if (!outcome && !checkRsp(reply)) return reply
    unanswered.delete(action)
    return outcome ? { retcode: errorCode.OK, body: outcome } : reply
  } catch (error) {
    if (!(error instanceof NotSent)) unanswered.add(action)
    throw error
  }
}

/** Answers whether it is done. A refusal gets a message, by choice the screen's own. */
export async function submitOnce<Name extends ActionName>(
  name: Name,
  data: DataOf<Name>,
  once: Once<BodyOf<Name>>,
  refusalMessage?: string,
): Promise<boolean> {
  const reply = await sendOnce(name, data, once).catch(ignoreNoAnswer)
  if (reply && !checkRsp(reply)) await tellRefusal(reply.retcode, refusalMessage)
  return checkRsp(reply)
}
