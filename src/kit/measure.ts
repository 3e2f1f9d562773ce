/** The box of an element on the screen. A selector names the last one that is drawn: hidden pages may hold its like. */
export function measure(target: Element | string): DOMRect {
  if (typeof target !== 'string') return target.getBoundingClientRect()
  const drawn = [...document.querySelectorAll(target)].findLast((element) => element.getClientRects().length)
  return drawn?.getBoundingClientRect() ?? new DOMRect()
}
