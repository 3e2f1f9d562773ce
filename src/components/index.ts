import { type App, type Component, defineAsyncComponent } from 'vue'
import KsNavBar from './bars/KsNavBar.vue'
import KsNotice from './dialogs/KsNotice.vue'
import KsCornerMark from './marks/KsCornerMark.vue'
import BackTop from './page/BackTop.vue'
import KsBackPressListen from './page/KsBackPressListen.vue'
import KsContentLoadingAni from './states/KsContentLoadingAni.vue'

// Small and on nearly every screen: one that came late would make the screen jump, or miss the notice of its page.
const parts = { BackTop, KsBackPressListen, KsContentLoadingAni, KsCornerMark, KsNavBar, KsNotice }

// These load with the first screen that places them.
const laterParts = {
  KsDistributorTip: () => import('./dialogs/KsDistributorTip.vue'),
  KsGrantAuthorizationTip: () => import('./dialogs/KsGrantAuthorizationTip.vue'),
  KsPeopleBox: () => import('./dialogs/KsPeopleBox.vue'),
}

type Parts = typeof parts
type LaterParts = {
  [Name in keyof typeof laterParts]: Awaited<ReturnType<(typeof laterParts)[Name]>>['default']
}
declare module 'vue' {
  interface GlobalComponents extends Parts, LaterParts {}
}

/** Registers the parts that any template can place without an import. */
export function installComponents(app: App) {
  for (const [name, part] of Object.entries(parts)) app.component(name, part)
  for (const [name, load] of Object.entries(laterParts)) app.component(name, defineAsyncComponent<Component>(load))
}
