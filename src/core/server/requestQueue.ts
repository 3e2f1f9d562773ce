import { EMPTY, updateCurUserToken, userInfo, userRestored } from '@/core/session/userInfo'
import { replyTime } from '@/kit/io/http'
import { pageOpened } from '@/kit/pages'
import { settings } from '@/settings'
import { command } from './command'
import { getAppConfig } from './config'
import type { CommandName, DataOf } from './contract'
import { isSessionLost } from './errorCode'
import { post } from './httpClient'
import { NotSent } from './noAnswer'
import { checkRsp, isServerReply, type ServerReply } from './serverReply'
import { sign } from './sign'

const PLATFORM_APP = 1

/** The time limit of reads and reports, in ms: a single command that hangs holds up all screens. */
export const READING_LIMIT = 15_000

interface Exchange<Name extends CommandName> {
  reply: ServerReply<Name>
  /** What the command was signed with. The answer may come after that user has left. */
  sentToken: string
}

const currentToken = () => userInfo.getToken || EMPTY

/** Sends at once, past the queue. */
export async function directSendRequest<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  timeLimit?: number,
  keepalive?: boolean,
): Promise<Exchange<Name>> {
  await getAppConfig() // a token that changes meanwhile is the one to send
  const sentToken = currentToken()
  const envelope = {
    platform: PLATFORM_APP,
    common: { token: sentToken, sign: sign(data, sentToken, settings.signMarks) },
    data,
  }
  return { reply: await post(command(name), envelope, { isSound: isServerReply, timeLimit, keepalive }), sentToken }
}

let renewUser: () => Promise<unknown> = async () => {}

/** What makes a new user when the server refuses the current one. The queue waits for it. */
export function onInvalidToken(handler: () => Promise<unknown>) {
  renewUser = handler
}

// Screens open while the app starts. Their commands wait for the stored user, or they would be answered for nobody.
let last: Promise<unknown> = userRestored

/** The last command when it was one that could wait. No page is about to ask for more after it. */
let lastPatient: unknown

/** Ends when the page stands and has asked for nothing more in a moment, in which it may load the code for that. */
export async function whenQuiet() {
  let before: unknown
  let opened: unknown
  // The user may have gone on to another page meanwhile.
  while (before !== last || opened !== pageOpened()) {
    before = last
    opened = pageOpened()
    await before
    await opened
    if (replyTime && before !== lastPatient) await sleep(Math.min(2 * replyTime, 1000))
  }
  return true
}

const sleep = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

const LONGEST_WAIT = 8000

interface Waiting {
  isChange?: boolean
  send(isLeaving?: boolean): void
}

/** What nobody waits for, in its own order */
let waiting: Waiting[] = []

/** Queues what has waited, or a part of it, before whatever comes next. The user may be leaving the app for good. */
export function sendWaiting(which: (one: Waiting, place: number) => unknown = () => true, isLeaving = false) {
  const leaving = waiting.filter(which)
  waiting = waiting.filter((one) => !leaving.includes(one))
  for (const { send } of leaving) send(isLeaving)
}

let isWatched = false

/** One after the other, so that a page that opens meanwhile is held up by one at most. */
async function sendWhenQuiet() {
  if (isWatched) return
  isWatched = true
  while (waiting.length) {
    const isQuiet = await Promise.race([whenQuiet(), sleep(LONGEST_WAIT)])
    sendWaiting(isQuiet ? (_, place) => place === 0 : undefined)
    lastPatient = last
  }
  isWatched = false
}

let dropped = 0

/** Lets the commands fail that wait now. */
export function dropWaiting() {
  dropped++
}

export interface Terms {
  timeLimit?: number
  /** What that user did is dropped when somebody else uses the app by then. */
  sender?: string
  /** Nobody waits for the answer: it leaves in a quiet moment, so that pages get what they show first. */
  canWait?: boolean
  /** It isn't overtaken by what changes something later. */
  isChange?: boolean
}

/** Sends one command after the other, in the order in which they come. */
export function sendRequestPromise<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  { timeLimit, sender, canWait, isChange }: Terms = {},
): Promise<Exchange<Name>> {
  const droppedBefore = dropped
  const enqueue = (isLeaving = false) => {
    // A page that closes gets no answer to wait for, so what the server is to know goes beside the queue.
    const isLast = isLeaving && isChange
    const exchange = (isLast ? userRestored : last).then(() => {
      const hasLeft = sender !== undefined && sender !== userInfo.getUid
      if (hasLeft || dropped > droppedBefore) throw new NotSent(`${name} was dropped from the queue`)
      return directSendRequest(name, data, timeLimit, isLast)
    })
    const end = exchange.then(followUser, () => {}).catch(console.error)
    last = isLast ? Promise.all([last, end]) : end
    return exchange
  }
  if (canWait) {
    return new Promise((resolve) => {
      waiting.push({ isChange, send: (isLeaving) => resolve(enqueue(isLeaving)) })
      void sendWhenQuiet()
    })
  }
  if (isChange) sendWaiting((one) => one.isChange)
  return enqueue()
}

/** Takes over the token or the loss of it, unless the answer is to a user who has left meanwhile. */
function followUser({ reply, sentToken }: { reply: { retcode: number; token?: string }; sentToken: string }) {
  const { retcode, token } = reply
  if (sentToken !== currentToken()) return
  if (isSessionLost(retcode)) return renewUser()
  if (token && checkRsp(reply)) updateCurUserToken(token)
}
