const OPEN = -1

/** -1 leaves a side open. What has never happened lies only in the range without limits. */
export function isWithin(instant: number, [start = OPEN, end = OPEN]: number[]) {
  if (start === OPEN && end === OPEN) return true
  return instant > 0 && instant >= start && (end === OPEN || instant <= end)
}
