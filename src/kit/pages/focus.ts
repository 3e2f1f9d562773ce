import type { Page } from './page'

/** What had the focus on a page when another one covered it */
const left = new WeakMap<Page, Element | null>()

export const rememberFocus = (page: Page) => void left.set(page, document.activeElement)

/**
 * A page that comes up has the focus, so that keys scroll it and a screen reader begins there. One that comes back gives
 * it to what was tapped, unless that is a field, which would bring up the keyboard.
 */
export function takeFocus(page: Page) {
  const holder = document.activeElement
  if (holder && holder !== document.body && !holder.closest('[inert]')) return // a dialog over the pages
  const frame = document.getElementById(`page-${page.id}`)
  const tapped = left.get(page)
  const isBack = tapped && frame?.contains(tapped) && !tapped.matches('input, textarea, [contenteditable]')
  const target = isBack ? tapped : frame?.querySelector('.page-scroll')
  if (target instanceof HTMLElement) target.focus({ preventScroll: true })
}

const SCROLLING_KEYS = ['PageDown', 'PageUp', 'ArrowDown', 'ArrowUp', 'Home', 'End', ' ']
const scrolls = ({ scrollHeight, clientHeight }: Element) => scrollHeight > clientHeight

/** On a page that stands still around its list, the keys scroll the list. */
export function leadToList({ key, currentTarget }: KeyboardEvent) {
  const page = currentTarget as Element
  if (!SCROLLING_KEYS.includes(key) || scrolls(page)) return
  const boxes = [...page.querySelectorAll<HTMLElement>('.scroll-box')]
  const list = boxes.findLast((box) => scrolls(box) && !box.closest('[inert]'))
  if (!list) return
  list.tabIndex = -1
  list.focus({ preventScroll: true })
}
