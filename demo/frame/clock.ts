export { DAY, HOUR, MINUTE } from '../../src/core/format/time.ts'

let pinned: number | undefined

/** In Unix seconds, as all instants of the server are */
export const now = () => pinned ?? Math.floor(Date.now() / 1000)

export const startOfToday = () => new Date(now() * 1000).setHours(0, 0, 0, 0) / 1000

/** Runs `act` as if it were that instant, so that all it records bears that time. */
export function asOf<Result>(instant: number, act: () => Result): Result {
  const before = pinned
  pinned = instant
  try {
    return act()
  } finally {
    pinned = before
  }
}
