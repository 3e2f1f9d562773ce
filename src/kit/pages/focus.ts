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

/** What a script may not give the focus: it would bring up a phone's keyboard. */
const FIELDS = 'input:not([type="checkbox"], [type="radio"]), textarea, [contenteditable]'
/** What holds the focus while no control has it */
const FRAMES = '.page-scroll, [role="dialog"]'

/** An element and all that hold it, from the inside out, each with its neighbours before it. */
type Place = { element: Element; before: Element[] }[]

function placeOf(element: Element | null): Place {
  if (!element) return []
  const siblings = [...(element.parentElement?.children ?? [])]
  return [{ element, before: siblings.slice(0, siblings.indexOf(element)) }, ...placeOf(element.parentElement)]
}

/**
 * When what has the focus goes, is hidden or disabled, a browser gives the focus to nobody, and keys do nothing. And after
 * typing it rings also what a script gives the focus: `data-pointing` tells the styles to leave that out for a finger.
 */
export function followFocus() {
  const { dataset } = document.documentElement
  addEventListener('pointerdown', () => (dataset.pointing = ''))
  const isLost = () => document.activeElement === document.body
  let isTabbing = false // Behind the last control Tab leaves the page on purpose.
  addEventListener('keydown', ({ key, target }) => {
    isTabbing = key === 'Tab'
    if (isTabbing || !(target as Element).matches(FIELDS)) delete dataset.pointing
    setTimeout(() => {
      isTabbing = false
    })
  })
  addEventListener('focusout', ({ target, relatedTarget }) => {
    if (relatedTarget || isTabbing || !isLost()) return
    const place = placeOf(target as Element)
    // By then the page has changed as a whole, and whoever wants the focus has taken it.
    setTimeout(() => {
      if (isLost() && !handOn(place)) [...document.querySelectorAll(FRAMES)].reverse().some(takesFocus)
    })
  })
}

/** Answers a function that gives the focus back to what has it now, or to what stands in its place by then. */
export function keepFocus() {
  const holder = document.activeElement
  const place = placeOf(holder)
  return () => {
    if (holder instanceof HTMLElement) holder.focus({ preventScroll: true })
    if (document.activeElement !== holder) handOn(place)
  }
}

const handOn = (place: Place) => heirsOf(place).some(takesFocus)

/** Who may have the focus of what stood there, the best first. */
function heirsOf(place: Place): (Element | null | undefined)[] {
  const gone = place.findLastIndex(({ element }) => !element.isConnected)
  const left = place.slice(gone + 1).map(({ element }) => element)
  if (gone < 0) return isUsable(left[0]) ? [] : left
  const before = place[gone]!.before.findLast((element) => element.isConnected)
  return [before ? before.nextElementSibling : left[0]?.firstElementChild, before, ...left]
}

const isUsable = (element?: Element) => element?.getClientRects().length && !element.matches(':disabled, [inert] *')

/** Tries it, also with what no Tab leads to. The page must not move. */
function takesFocus(element?: Element | null) {
  if (!(element instanceof HTMLElement) || !element.closest(FRAMES) || element.matches(FIELDS)) return false
  const hasIt = () => document.activeElement === element
  element.focus({ preventScroll: true })
  if (!hasIt() && element.tabIndex < 0) {
    element.tabIndex = -1
    element.focus({ preventScroll: true })
  }
  return hasIt()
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
