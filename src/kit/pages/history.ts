import { record as isRecord, listOf, number, shaped, text } from '../check'
import { type Address, decodeAddress, encodeAddress, type Query } from './address'
import type { Page } from './page'
import { findRoute, registry } from './registry'

// Each entry of the browser's history holds the whole stack that it stands for, so that back, forward and a reload all
// lead to the right pages. Below the entry of the first page lies the threshold, an entry without pages: a back press
// that ends there can still be taken by a dialog, or else leaves the app.

interface HistoryEntry {
  pages: (Address & { id: number })[]
  /** How many entries lie between this one and the threshold */
  depth: number
}

let depth = 0
let endTravel: (() => void) | undefined

const isRoute = (route: unknown): route is string => text(route) && Object.hasOwn(registry.pages, route)
const isQuery = (query: unknown): query is Query => isRecord(query) && Object.values(query).every(text)
const isEntry = shaped({ pages: listOf(shaped({ id: number, route: isRoute, options: isQuery })), depth: number })

/** Nothing when the address was typed in or linked to, or when an older version left an entry that this one can't use. */
export const currentEntry = (): HistoryEntry | null => (isEntry(history.state) ? history.state : null)

/** The page that the browser's address names behind its "#" or, as in shared links, by a plain path. */
export function readAddress(): Address {
  const route = plainRoute()
  return decodeAddress(route ? route + location.search : location.hash.slice(1))
}

function plainRoute() {
  const path = location.pathname.slice(import.meta.env.BASE_URL.length)
  return path && findRoute(path) ? path : ''
}

export function record(pages: Page[], how: 'pushState' | 'replaceState') {
  if (how === 'pushState') depth++
  const entry: HistoryEntry = { pages: pages.map(({ id, route, options }) => ({ id, route, options })), depth }
  history[how](entry, '', `#${encodeAddress(pages.at(-1)!)}`)
}

export function startHistory(first: Page) {
  history.replaceState({ pages: [], depth: 0 }, '', plainRoute() ? import.meta.env.BASE_URL : undefined)
  record([first], 'pushState')
}

/** Calls `follow` when the user moves through the history or types an address. */
export function watchHistory(follow: (event: PopStateEvent) => void) {
  history.scrollRestoration = 'manual'
  depth = currentEntry()?.depth ?? 0
  addEventListener('popstate', (event) => {
    depth = currentEntry()?.depth ?? depth + 1
    if (endTravel) endTravel()
    else follow(event)
  })
}

/** Moves by some entries, which the browser does a little later. */
export function travel(steps: number): Promise<void> {
  if (!steps) return Promise.resolve()
  return new Promise((resolve) => {
    const timer = setTimeout(() => endTravel?.(), 1000) // past the last entry a browser does and says nothing
    endTravel = () => {
      endTravel = undefined
      clearTimeout(timer)
      resolve()
    }
    go(steps)
  })
}

/** `history.go` would also count what the pages in frames have opened. Older browsers know nothing better. */
function go(steps: number) {
  const entry = window.navigation?.entries()[navigation.currentEntry!.index + steps]
  if (!entry) return history.go(steps)
  const { committed, finished } = navigation.traverseTo(entry.key)
  Promise.all([committed, finished]).catch(() => {}) // another move can overtake it
}

export const travelToFirst = () => travel(1 - depth)
