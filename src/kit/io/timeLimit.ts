export const TIME_LIMIT = 60_000

/** The outcome of some work, or a failure once the time is up. */
export function withTimeLimit<T>(work: Promise<T>, limit = TIME_LIMIT): Promise<T> {
  let timer = 0
  const late = new Promise<never>((_, reject) => {
    timer = window.setTimeout(reject, limit, new Error('timed out'))
  })
  return Promise.race([work, late]).finally(() => clearTimeout(timer))
}
