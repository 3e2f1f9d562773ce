import { type App, type Component, defineAsyncComponent } from 'vue'
import BackTop from './BackTop.vue'
import KsBackPressListen from './KsBackPressListen.vue'
import KsContentLoadingAni from './KsContentLoadingAni.vue'
import KsCornerMark from './KsCornerMark.vue'
import KsNavBar from './KsNavBar.vue'
import KsNotice from './KsNotice.vue'

// Small and on nearly every screen: one that came late would make the screen jump, or miss the notice of its page.
const parts = { BackTop, KsBackPressListen, KsContentLoadingAni, KsCornerMark, KsNavBar, KsNotice }

// These load with the first screen that places them.
const laterParts = {
  KsDistributorTip: () => import('./KsDistributorTip.vue'),
  KsGrantAuthorizationTip: () => import('./KsGrantAuthorizationTip.vue'),
  KsPeopleBox: () => import('./KsPeopleBox.vue'),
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
