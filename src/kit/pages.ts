import type { NavigationBar, StackEntry } from './pages/page'
import { currentStack, topPage } from './pages/stack'

export { decode, type Query, type QueryValues } from './pages/address'
export {
  onBackPress,
  onHide,
  onLeave,
  onLoad,
  onPageScroll,
  onPullDown,
  onReachBottom,
  onReady,
  onShow,
  onTabItemTap,
  onUnload,
  openingHere,
  usePage,
} from './pages/hooks'
export {
  asksFirst,
  back,
  isRegistered,
  linkTo,
  noteInAddress,
  pressBack,
  push,
  relaunch,
  replace,
  switchTab,
  topRoute,
} from './pages/moves'
export { type NavigationBar, observePages, type StackEntry } from './pages/page'
export { preload, preloadWhenIdle } from './pages/preload'
export {
  definePages,
  type GivenQuery,
  type Link,
  type PageRegistry,
  type PageSettings,
  type Queries,
  type QueryOf,
  type Route,
  type RouteName,
} from './pages/registry'
export { hideTabDot, showTabDot } from './pages/tabs'

/** The open pages, the top one last */
export const stack = (): StackEntry[] => [...currentStack()]

// The following act on the top page.

/** Changes the kit's own title bar, which stands on screens without a `ks-nav-bar`. */
function setNavigationBar(changes: NavigationBar) {
  Object.assign(topPage.value?.navigationBar ?? {}, changes)
}

export const setTitle = (title: string) => setNavigationBar({ title })

/** Refreshes the page as if the user had pulled it down. */
export const startPullDown = () => void topPage.value?.refresh()

/** Ends when there is something to see. */
export const pageOpened = () => topPage.value?.opened

export const scrollTop = () => topPage.value?.scroller?.top() ?? 0

export const scrollTo = (top: number, ms = 300) => topPage.value?.scroller?.scrollTo(top, ms)
