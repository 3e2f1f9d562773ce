import { TipNetworkError } from '@/core/phone/nativeBridge'
import { request } from '@/kit/io/http'
import { NoAnswer } from './noAnswer'

/** Answers what came with status 200 and is sound. Anything else brings the network toast and fails with NoAnswer. */
export async function post<Data>(url: string, data: object, isSound = (_: unknown) => true): Promise<Data> {
  const header = { 'Content-Type': 'application/json;charset=UTF-8' }
  try {
    const reply = await request<Data>({ url, method: 'POST', data, header })
    if (reply.statusCode === 200 && isSound(reply.data)) return reply.data
    throw reply
  } catch (cause) {
    TipNetworkError()
    throw new NoAnswer(url, { cause })
  }
}
