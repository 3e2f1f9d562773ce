import { TIME_LIMIT } from './timeLimit'

/** No reply came. Any status, 500 too, is a reply. */
export class NoReply extends Error {
  get errMsg() {
    return this.message
  }
}

/** Fetches an address and reads its reply, or fails with NoReply. It ends in any case, since queues wait for it. */
export async function timedFetch<T>(url: string, init: RequestInit, read: (response: Response) => Promise<T>) {
  try {
    return await read(await fetch(url, { ...init, signal: AbortSignal.timeout(TIME_LIMIT) }))
  } catch (cause) {
    const late = cause instanceof Error && cause.name === 'TimeoutError'
    throw new NoReply(late ? 'request timed out' : 'no connection', { cause })
  }
}
