const PAGE_SIZE = 10
const END = '0'

/** A page of a list with the anchor of the next one. An anchor is the number of pages that the app has; "0" is the end. */
export function pageOf<Entry>(list: Entry[], anchor: string, size = PAGE_SIZE) {
  const start = anchor === END ? list.length : Number(anchor) * size
  const end = start + size
  return { entries: list.slice(start, end), anchor: end < list.length ? String(end / size) : END }
}
