import { EMPTY, updateCurUserToken, userInfo } from '@/core/user/userConfig'
import { getAppConfig } from './config'
import { errorCode } from './errorCode'
import { post } from './httpClient'
import type { HttpResponse, ServerReply } from './serverReply'
import { sign } from './sign'

const PLATFORM_APP = 1

interface SignedResponse<Body> extends HttpResponse<Body> {
  /** What the command was signed with. The answer may come after that user has left. */
  sentToken: string
}

const currentToken = () => userInfo.getToken || EMPTY

/** Sends at once, past the queue. */
export async function directSendRequest<Body>(path: string, data: object): Promise<SignedResponse<Body>> {
  const { requestDomain } = await getAppConfig()
  const sentToken = currentToken()
  const envelope = { platform: PLATFORM_APP, common: { token: sentToken, sign: sign(data, sentToken) }, data }
  const reply = await post<ServerReply<Body>>(requestDomain + path, envelope)
  if (!(reply.data instanceof Object)) console.error(`request cmd:/${path} failed! The answer is no JSON object`)
  return { ...reply, sentToken }
}

let renewUser: () => Promise<unknown> = async () => {}

/** What makes a new user when the server refuses the current one. The queue waits for it. */
export function onInvalidToken(handler: () => Promise<unknown>) {
  renewUser = handler
}

let last: Promise<unknown> = Promise.resolve()

/** Sends one command after the other, in the order in which they come. */
export function sendRequestPromise<Body>(path: string, data: object): Promise<SignedResponse<Body>> {
  const response = last.then(() => directSendRequest<Body>(path, data))
  last = response.then(followUser, () => {}).catch(console.error)
  return response
}

/** Takes over the token or the loss of it, unless the answer is to a user who has left meanwhile. */
function followUser({ data, sentToken }: SignedResponse<unknown>) {
  if (!data || sentToken !== currentToken()) return
  const isRefused = data.retcode === errorCode.ERR_MSG_INVALID_USER || data.retcode === errorCode.ERR_USER_TOKEN_EXPIRED
  if (isRefused) return renewUser()
  if (data.retcode === errorCode.OK && data.token) updateCurUserToken(data.token)
}
