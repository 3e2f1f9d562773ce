import { TipNetworkError } from '@/core/phone/nativeBridge'
import { type HttpRequest, request as send } from '@/kit/io/http'
import { getAppConfig } from './config'
import { NoAnswer } from './noAnswer'

interface Options extends Partial<HttpRequest> {
  /** What the address begins with, by default that of the command server */
  baseUrl?: string
  /** A reply that fails it counts as none. */
  isSound?(reply: unknown): boolean
}

const JSON_HEADER = { 'Content-Type': 'application/json;charset=UTF-8' }

/** Answers what came with status 200 and is sound. Anything else brings the network toast and fails with NoAnswer. */
export async function request<Data>({
  baseUrl,
  url = '',
  method = 'POST',
  data = {},
  header = JSON_HEADER,
  timeLimit,
  keepalive,
  isSound = () => true,
}: Options): Promise<Data> {
  const address = (baseUrl ?? (await getAppConfig()).requestDomain) + url
  try {
    const reply = await send<Data>({ url: address, method, data, header, timeLimit, keepalive })
    if (reply.statusCode === 200 && isSound(reply.data)) return reply.data
    throw reply
  } catch (cause) {
    TipNetworkError()
    throw new NoAnswer(address, { cause })
  }
}

const requestBy =
  (method: HttpRequest['method']) =>
  <Data>(url: string, data?: object, options?: Options) =>
    request<Data>({ ...options, url, data, method })

export const get = requestBy('GET')
export const post = requestBy('POST')
/** Not used yet. */
export const put = requestBy('PUT')
const remove = requestBy('DELETE')

/** Not used yet. */
export { remove as delete }
