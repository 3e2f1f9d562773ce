import { hasInjectionContext, type InjectionKey, inject, onBeforeMount, onBeforeUnmount, onMounted } from 'vue'
import type { Query } from './address'
import type { Page, PageEvents } from './page'
import type { Queries, QueryOf, Route } from './registry'

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that a component stands on. Its screen names the route, and then knows the query that `Queries` gives it. */
export function usePage<To extends Route & keyof Queries>(route: To): Omit<Page, 'options'> & { options: QueryOf<To> }
export function usePage(): Page
export function usePage(): Page {
  const page = inject(pageKey, null)
  if (!page) throw new Error('This component stands on no page')
  return page
}

/** Tells the page that a part stands on as `pageOpened` tells the top one; nothing where it stands on none. */
export const openingHere = () => (hasInjectionContext() ? inject(pageKey, null)?.opened : undefined)

function listen<Event extends keyof PageEvents>(event: Event, hook: (...details: PageEvents[Event]) => unknown) {
  const page = usePage()
  onBeforeUnmount(page.on(event, hook))
  return page
}

/** Runs with the query of the page when it opens, and in a component that joins it later, when that mounts. */
export function onLoad(hook: (query: Query) => void) {
  const page = listen('load', hook)
  if (page.isLoaded) onBeforeMount(() => hook(page.options))
}

/** Runs each time the user comes to see the page; like `onLoad` also in a component that joins later. */
export function onShow(hook: () => void) {
  const page = listen('show', hook)
  if (page.isLoaded) onBeforeMount(() => page.active.value && hook())
}

/** Runs when the page has been drawn for the first time. */
export function onReady(hook: () => void) {
  const page = listen('ready', hook)
  if (page.isReady) onMounted(hook)
}

export const onHide = (hook: () => void) => void listen('hide', hook)
export const onUnload = (hook: () => void) => void listen('unload', hook)
export const onReachBottom = (hook: () => void) => void listen('reachBottom', hook)
export const onPageScroll = (hook: (top: number) => void) => void listen('pageScroll', hook)

/** The tab of this page was tapped, also while it was the current one. */
export const onTabItemTap = (hook: () => void) => void listen('tabItemTap', hook)

/** Lets the user pull the page down; the indicator turns until the hook's promise ends. */
export const onPullDown = (hook: () => unknown) => void listen('pullDown', hook)

/** The back key or the arrow of the kit's title bar was pressed; true keeps the page. */
export const onBackPress = (hook: () => boolean) => void listen('backPress', hook)

/**
 * As onBackPress, for a page that asks before it gives up what the user has entered: the house in a title bar runs it too,
 * and gives it the way home.
 */
export const onLeave = (hook: (goHome?: () => unknown) => boolean) => void listen('leave', hook)
