import { showRetcodeToast } from './errorText'
import { sendRequestPromise } from './requestQueue'
import { checkRsp, type HttpResponse } from './serverReply'

export { command } from './command'
export { errorCode } from './errorCode'
export type { HttpResponse, ServerReply } from './serverReply'
export { checkRsp }

interface Options {
  /** Tells the user why the command failed, where there is a text for it */
  showError?: boolean
}

/** Sends a command of the signed-in user. Every answer resolves, a refusal too; only a network failure rejects. */
export async function sendRequest<Body = unknown>(
  path: string,
  data: object = {},
  { showError = true }: Options = {},
): Promise<HttpResponse<Body>> {
  const response = await sendRequestPromise<Body>(path, data)
  if (showError) await showRetcodeToast(response.data?.retcode, response.sentToken)
  return checkRsp(response.data) ? { ...response, validated: true } : response
}

/** For commands that answer a new token. */
export async function webPost(path: string, data: object): Promise<[success: boolean, code: number, token?: string]> {
  const { data: reply } = await sendRequest<{ token?: string }>(path, data)
  return [checkRsp(reply), reply.retcode, reply.body?.token]
}
