import { TipNetworkError } from '@/core/phone/nativeBridge'
import { type HttpReply, request } from '@/kit/io/http'

/** Anything but an answer with status 200 tells the user and fails. */
export async function post<Data>(url: string, data: object): Promise<HttpReply<Data>> {
  const header = { 'Content-Type': 'application/json;charset=UTF-8' }
  try {
    const reply = await request<Data>({ url, method: 'POST', data, header })
    if (reply.statusCode !== 200) throw new Error(`${url} answered ${reply.statusCode}`, { cause: reply })
    return reply
  } catch (failure) {
    TipNetworkError()
    throw failure
  }
}
