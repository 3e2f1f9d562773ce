import type { App } from 'vue'
import KsNavBar from './bars/KsNavBar.vue'
import KsNotice from './dialogs/KsNotice.vue'
import KsCornerMark from './marks/KsCornerMark.vue'
import BackTop from './page/BackTop.vue'
import KsBackPressListen from './page/KsBackPressListen.vue'
import KsContentLoadingAni from './states/KsContentLoadingAni.vue'
import { lateReminder, lateSheet } from './states/late'

// Small and on nearly every screen: one that came late would make the screen jump, or miss the notice of its page.
const parts = { BackTop, KsBackPressListen, KsContentLoadingAni, KsCornerMark, KsNavBar, KsNotice }

type Parts = typeof parts
declare module 'vue' {
  interface GlobalComponents extends Parts {
    KsDistributorTip: typeof import('./dialogs/KsDistributorTip.vue').default
    KsGrantAuthorizationTip: typeof import('./dialogs/KsGrantAuthorizationTip.vue').default
    KsPeopleBox: typeof import('./dialogs/KsPeopleBox.vue').default
  }
}

/** Registers the parts that any template can place without an import. */
export function installComponents(app: App) {
  for (const [name, part] of Object.entries(parts)) app.component(name, part)
  const laterParts = {
    KsDistributorTip: lateSheet(() => import('./dialogs/KsDistributorTip.vue')),
    KsGrantAuthorizationTip: lateReminder(() => import('./dialogs/KsGrantAuthorizationTip.vue')),
    KsPeopleBox: lateReminder(() => import('./dialogs/KsPeopleBox.vue')),
  }
  for (const [name, part] of Object.entries(laterParts)) app.component(name, part)
}
