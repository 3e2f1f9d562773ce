import { record } from '../check'
import { TIME_LIMIT } from './timeLimit'

/** Fetches an address and reads its reply, which may have any status. It ends in any case, since queues wait for it. */
export async function timedFetch<T>(url: string, init: RequestInit, read: (response: Response) => Promise<T>) {
  try {
    return await read(await fetch(url, { ...init, signal: AbortSignal.timeout(TIME_LIMIT) }))
  } catch (cause) {
    const late = record(cause) && cause.name === 'TimeoutError'
    throw new Error(`${late ? 'Timed out' : 'No connection'}: ${url}`, { cause })
  }
}
