import { closeTopLayer } from '../overlays/layers'
import { type Address, parseAddress, type QueryValues, toQuery, writeAddress } from './address'
import { currentEntry, readAddress, record, startHistory, travel, travelToFirst, watchHistory } from './history'
import { Page } from './page'
import { findRoute, type GivenQuery, isTab, type Link, type Route, type RouteName } from './registry'
import { alive, changeStack, currentStack, topPage } from './stack'

export const topRoute = (): RouteName | '' => topPage.value?.route ?? ''

/** Whether an address from outside names a page of the app. Only then can it be opened. */
export const isRegistered = (url: string): url is Link => findRoute(parseAddress(url).route) !== ''

/** A page with its query as one text, to be stored or shared. A value that holds "&" is encoded by both sides. */
export const linkTo = <To extends Route | Link>(to: To, ...query: GivenQuery<To>) =>
  writeAddress(locate(to, ...query)) as Link

/** Opens a page over the current one. */
export async function push<To extends Route | Link>(to: To, ...query: GivenQuery<To>) {
  const address = locate(to, ...query)
  if (isTab(address.route)) return switchTab(to, ...query)
  await move(() => open([...pagesHere(), new Page(address)], 'pushState'))
}

/** Opens a page in place of the current one, or of the topmost `count` ones. */
export async function replace<To extends Route | Link>(
  to: To,
  ...queryAndCount: [...GivenQuery<To>, count?: number]
): Promise<void>
export async function replace(to: Route | Link, query?: QueryValues, count = 1) {
  const address = locate(to, query)
  if (isTab(address.route)) return switchTab(to, query)
  await move(async () => {
    await travel(1 - count)
    await open([...pagesHere().slice(0, -1), new Page(address)], 'replaceState')
  })
}

/** Closes everything, the tabs too, and starts again with one page. */
export async function relaunch<To extends Route | Link>(to: To, ...query: GivenQuery<To>) {
  const page = new Page(locate(to, ...query))
  await move(() => restart(page, true))
}

/** Closes the pages over the tabs and shows a tab as it was left. */
export async function switchTab<To extends Route | Link>(to: To, ...query: GivenQuery<To>) {
  const address = locate(to, ...query)
  await move(() => restart(tabOrPage(address)))
}

/**
 * Goes back by some pages; with too few below, the app starts again with its home page. A page closes once: the browser's
 * history answers late, and on a slow phone a second tap may come before that.
 */
export function back(delta = 1) {
  const steps = delta >= 1 ? Math.floor(delta) : 1
  const leaving = topPage.value
  return move(async () => {
    if (leaving && !currentStack().includes(leaving)) return
    if (currentStack().length <= steps) return restart(new Page(locate('/')), true)
    await travel(-steps)
    await changeStack(pagesHere())
  })
}

/** What a back arrow does: the same as the phone's back key. */
export async function pressBack(delta?: number) {
  if (!isBackTaken()) await back(delta)
}

/** Writes into the query of an open page what it shows by now, for a reload and for whoever is given the address. */
export function noteInAddress(page: Pick<Page, 'id'> & { options: object }, query: QueryValues) {
  Object.assign(page.options, toQuery(query))
  return inTurn(() => {
    if (currentEntry()?.pages.at(-1)?.id === page.id) record(pagesHere(), 'replaceState')
  })
}

/** Shows the pages of the last visit after a reload, else the one that the address names. */
export async function startPages() {
  watchHistory((event) => inTurn(() => follow(event)))
  const isReload = Boolean(currentEntry()?.pages.length)
  if (!isReload) startHistory(pageOfAddress())
  const pages = pagesHere()
  for (const page of pages) page.wasOpen = isReload
  await inTurn(() => changeStack(pages))
}

/** The user has moved through the browser's history, or typed an address. */
async function follow({ hasUAVisualTransition }: PopStateEvent) {
  const pages = currentEntry()?.pages
  if (!pages) return openTypedAddress()
  const isOneBack = pages.length === currentStack().length - 1
  if (isOneBack && isBackTaken()) return travel(1)
  if (!pages.length) return history.back() // out of the app
  await changeStack(pagesHere(), { isStill: hasUAVisualTransition })
}

function openTypedAddress() {
  const page = pageOfAddress()
  return open(isTab(page.route) ? [page] : [...currentStack(), page], 'replaceState')
}

/** An open dialog takes the back key first, then the hooks of the page. */
const isBackTaken = () => closeTopLayer() || asksFirst() || Boolean(topPage.value?.run('backPress').includes(true))

/** Whether the page asks the user first, who wants to leave it, for the home tab if a way there is given. */
export const asksFirst = (goHome?: () => unknown) => Boolean(topPage.value?.run('leave', goHome).includes(true))

let lastMove: Promise<unknown> = Promise.resolve()

/** One after the other: the browser's history answers late. */
export function inTurn(action: () => unknown): Promise<void> {
  const turn = lastMove.then(async () => {
    await action()
  })
  lastMove = turn.catch(() => {})
  return turn
}

/** A move that the app makes. It's over when the page to which it leads shows. */
async function move(action: () => Promise<unknown>) {
  await inTurn(async () => {
    if (!currentEntry()?.pages.length) await travel(1) // the user wanted to leave, but there was nowhere to go
    await action()
  })
  await topPage.value?.opened
}

function open(pages: Page[], how: 'pushState' | 'replaceState') {
  record(pages, how)
  return changeStack(pages)
}

async function restart(page: Page, closesTabs = false) {
  await travelToFirst()
  record([page], 'replaceState')
  await changeStack([page], { closesTabs })
}

function locate(url: string, query: QueryValues = {}): Address {
  const { route, options } = parseAddress(url, topRoute())
  const name = findRoute(route)
  if (!name) throw new Error(`There is no page "${url}"`)
  return { route: name, options: { ...options, ...toQuery(query) } }
}

const tabOrPage = (address: Address, id?: number) =>
  (isTab(address.route) && alive.find(({ route }) => route === address.route)) || new Page(address, id)

function pageOfAddress() {
  const { route, options } = readAddress()
  return tabOrPage({ route: findRoute(route) || findRoute(''), options })
}

/** The pages that the browser's position stands for. */
function pagesHere() {
  const known = [...currentStack(), ...alive]
  return currentEntry()!.pages.map((entry) => known.find(({ id }) => id === entry.id) ?? tabOrPage(entry, entry.id))
}
