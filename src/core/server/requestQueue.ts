import { EMPTY, updateCurUserToken, userInfo, userRestored } from '@/core/session/userInfo'
import { settings } from '@/settings'
import { command } from './command'
import { getAppConfig } from './config'
import type { CommandName, DataOf } from './contract'
import { isSessionLost } from './errorCode'
import { post } from './httpClient'
import { type Place, standInLine } from './line'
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

let dropped = 0

/** Lets the commands fail that wait now. */
export function dropWaiting() {
  dropped++
}

export interface Terms extends Pick<Place, 'isChange' | 'canBeOvertaken' | 'canWait'> {
  timeLimit?: number
  /** What that user did is dropped when somebody else uses the app by then. */
  sender?: string
  /** Asked when its turn comes: it isn't sent if nobody needs the answer any more. */
  isNeeded?(): boolean
}

/** Sends one command at a time. The line knows which is next. */
export function sendRequestPromise<Name extends CommandName>(
  name: Name,
  data: DataOf<Name>,
  { timeLimit, sender, isNeeded = () => true, ...place }: Terms = {},
): Promise<Exchange<Name>> {
  const droppedBefore = dropped
  async function exchange() {
    await userRestored
    const hasLeft = sender !== undefined && sender !== userInfo.getUid
    if (hasLeft || dropped > droppedBefore || !isNeeded()) throw new NotSent(`${name} was dropped from the queue`)
    return directSendRequest(name, data, timeLimit, place.isChange)
  }
  let sent: ReturnType<typeof exchange> | undefined
  const send = () => (sent ??= exchange())
  return new Promise((resolve) =>
    standInLine({
      ...place,
      send,
      takeTurn() {
        resolve(send())
        return send()
          .then(followUser, () => {})
          .catch(console.error)
      },
    }),
  )
}

/** Takes over the token or the loss of it, unless the answer is to a user who has left meanwhile. */
function followUser({ reply, sentToken }: { reply: { retcode: number; token?: string }; sentToken: string }) {
  const { retcode, token } = reply
  if (sentToken !== currentToken()) return
  if (isSessionLost(retcode)) return renewUser()
  if (token && checkRsp(reply)) updateCurUserToken(token)
}
