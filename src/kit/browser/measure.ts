/** A selector names the last element that is drawn: hidden pages may hold its like. */
function find(target: Element | string) {
  if (typeof target !== 'string') return target
  return [...document.querySelectorAll(target)].findLast((element) => element.getClientRects().length)
}

/** The box of an element on the screen, without any size when it isn't there */
export const measure = (target: Element | string): DOMRect => find(target)?.getBoundingClientRect() ?? new DOMRect()

/** Scrolls an element to the top of its page, less the `scroll-margin` of its style. Answers whether the page has moved. */
export function bringToTop(target: Element | string): boolean {
  const element = find(target)
  if (!element) return false
  const { top } = measure(element)
  element.scrollIntoView({ block: 'start' })
  return Math.abs(measure(element).top - top) > 1
}

/** Does so once what has changed is drawn. */
export function scrollToElement(target: Element | string) {
  requestAnimationFrame(() => bringToTop(target))
}

/** Scrolls the row that holds the element sideways, until the element stands in its middle. */
export function centreInRow(element?: Element) {
  const row = element?.parentElement
  if (!row) return
  const middle = ({ left, width }: DOMRect) => left + width / 2
  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches
  row.scrollBy({ left: middle(measure(element)) - middle(measure(row)), behavior: isStill ? 'auto' : 'smooth' })
}
