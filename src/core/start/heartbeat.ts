import { checkRsp, ignoreNoAnswer, requestReply } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { EMPTY, userInfo } from '@/core/session/userInfo'
import { markMyTab } from '@/core/user/redDots'
import { appState } from './appState'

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
  const reply = await requestReply('heartBeat', data, { canWait: true }).catch(ignoreNoAnswer)
  if (!reply) return
  let isWantedAtOnce = false
  if (checkRsp(reply)) {
    const { prompt_my, cooldown } = reply.body
    markMyTab(prompt_my !== 0)
    isWantedAtOnce = cooldown === 0 // which is no pace for what follows a refusal
    if (cooldown > 0) hearTime = cooldown * 1000
  }
  setTimeoutHeartBeat(() => beat({ hide: appState }), isWantedAtOnce ? 0 : hearTime)
}

/** However many logins there are, one beat is pending. */
function setTimeoutHeartBeat(next: () => void, pause: number) {
  clearTimeout(hearSetTime)
  hearSetTime = setTimeout(next, pause)
}
