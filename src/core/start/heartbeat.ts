import { appState } from '@/core/app/appState'
import { MY_TAB, whetherRed } from '@/core/app/redDots'
import { checkRsp, ignoreNoAnswer, sendRequest } from '@/core/server/client'
import type { DataOf } from '@/core/server/contract'
import { EMPTY, userInfo } from '@/core/user/userInfo'

const TOKEN_PAUSE = 400

let hearTime = 300_000
let hearSetTime: ReturnType<typeof setTimeout> | undefined

/** The first beat after a login; each answer arms the next. */
export async function heartBeat() {
  const token = userInfo.getToken
  if (!token || token === EMPTY) setTimeoutHeartBeat(heartBeat, TOKEN_PAUSE)
  else await beat({})
}

async function beat(data: DataOf<'heartBeat'>) {
  const reply = await sendRequest('heartBeat', data, { isReading: true }).catch(ignoreNoAnswer)
  if (!reply) return
  if (checkRsp(reply)) {
    whetherRed(MY_TAB, reply.body.prompt_my !== 0)
    if (reply.body.cooldown > 0) hearTime = reply.body.cooldown * 1000
  }
  setTimeoutHeartBeat(() => beat({ hide: appState }), hearTime)
}

/** However many logins there are, one beat is pending. */
function setTimeoutHeartBeat(next: () => void, pause: number) {
  clearTimeout(hearSetTime)
  hearSetTime = setTimeout(next, pause)
}
