import { TIME_LIMIT } from './timeLimit'

/** Fetches an address and reads its reply, which may have any status. It ends in any case, since queues wait for it. */
export async function timedFetch<T>(
  url: string,
  init: RequestInit,
  read: (response: Response) => Promise<T>,
  timeLimit = TIME_LIMIT,
) {
  // `AbortSignal.timeout` would keep each request in memory until its time is up, however soon it was answered.
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), timeLimit)
  try {
    return await read(await fetch(url, { ...init, signal: limit.signal }))
  } catch (cause) {
    throw new Error(`${limit.signal.aborted ? 'Timed out' : 'No connection'}: ${url}`, { cause })
  } finally {
    clearTimeout(timer)
  }
}
