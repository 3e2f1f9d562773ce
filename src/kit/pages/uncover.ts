/** So many px stay free between a bar and what has come out from under it. */
const GAP = 8
/** Under one bar may lie another. */
const MOST_BARS = 4

/** What has the focus comes out from under the bars that float over its list, also those that come up as it scrolls. */
export function uncoverFocus() {
  const control = document.activeElement!
  const list = control.closest('.scroll-box')
  for (let count = 0; list && control !== list && count < MOST_BARS; count++) {
    const bar = barOver(control)?.getBoundingClientRect()
    if (!bar || bar.height > innerHeight / 2) return // or a shade
    const { top, bottom } = control.getBoundingClientRect()
    const isAtTop = bar.top + bar.bottom < innerHeight
    list.scrollTop += isAtTop ? top - bar.bottom - GAP : bottom - bar.top + GAP
  }
}

/** Looks along the edges and the middle. Of what is tall, the head is enough. */
function barOver(control: Element) {
  const { left, right, top, bottom, height } = control.getBoundingClientRect()
  const rows = height < innerHeight / 2 ? [top + 1, (top + bottom) / 2, bottom - 1] : [top + 1]
  const columns = [left + 1, (left + right) / 2, right - 1]
  const hits = rows.flatMap((y) => columns.map((x) => floating(document.elementFromPoint(x, y))))
  return hits.find((bar) => bar && !bar.contains(control))
}

/** The bar that the element belongs to. What only sticks to a side covers nothing above or below. */
function floating(element: Element | null): Element | null {
  if (!element) return null
  const { position, top, bottom } = getComputedStyle(element)
  const floats = position === 'fixed' || (position === 'sticky' && (top !== 'auto' || bottom !== 'auto'))
  return floats ? element : floating(element.parentElement)
}
