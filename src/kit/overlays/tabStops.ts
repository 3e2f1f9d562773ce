const STOPS = ':is(button, input, textarea):not(:disabled), a[href], video[controls], [tabindex="0"]'

/** What Tab stops at in a box. What is disabled or hidden can't take the focus. */
export const tabStops = (box: Element) =>
  [...box.querySelectorAll<HTMLElement>(STOPS)].filter((stop) => stop.getClientRects().length > 0)
