const PAGE_SIZE = 10
const END = '0'

/** A page of a list with the anchor of the next one. An anchor is the number of pages that the app has; "0" is the end. */
export function pageOf<Entry>(list: Entry[], anchor: string, size = PAGE_SIZE) {
  const start = anchor === END ? list.length : Number(anchor) * size
  const end = start + size
  return { entries: list.slice(start, end), anchor: end < list.length ? String(end / size) : END }
}

/** As pageOf, for a list that loses entries while it is read. The anchor counts those to come, so that none is skipped. */
export function shrinkingPage<Entry>(list: Entry[], anchor: string) {
  const rest = anchor ? list.slice(Math.max(list.length - Number(anchor), 0)) : list
  return { entries: rest.slice(0, PAGE_SIZE), anchor: String(Math.max(rest.length - PAGE_SIZE, 0)) }
}

/**
 * A page of a list in which the app counts back from the anchor: "0" is the first page, and no anchor means the end.
 * With the place of a `target` it is the page that holds it.
 */
export function numberedPage<Entry>(entries: Entry[], anchor: string, size: number, target = -1) {
  const page = target < 0 ? Number(anchor) : Math.floor(target / size)
  return { list: entries.slice(page * size, (page + 1) * size), anchor: String(page + 1) }
}
