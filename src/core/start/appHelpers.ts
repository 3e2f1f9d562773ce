/*
 * Puts a shared set of functions and values on the global properties of the Vue app, where
 * templates find them. One object holds them all, and its type is merged into Vue's component
 * type, so an entry added there is available and typed at once. Installing also starts two lasting
 * reactions: the skin follows the user store, and the data to share is reset when a page shows.
 */
import { type App, watchEffect } from 'vue'
import * as customEvent from '@/core/base/customEvent'
import { getNoticeInfo } from '@/core/base/noticeMgr'
import { goArticleDetail } from '@/core/content/threads/openThread'
import * as money from '@/core/format/money'
import * as numbers from '@/core/format/numbers'
import * as text from '@/core/format/text'
import * as time from '@/core/format/time'
import * as statistics from '@/core/phone/statistics'
import { spliceDomainUrl } from '@/core/server/config'
import * as pictures from '@/core/server/pictures'
import * as temporaryConfig from '@/core/session/temporaryConfig'
import * as userAuth from '@/core/session/userAuth'
import * as userInfo from '@/core/session/userInfo'
import { resetShareData } from '@/core/share/share'
import * as dataMgr from '@/core/tables/dataMgr'
import * as texts from '@/core/tables/texts'
import * as loginMgr from '@/core/user/loginMgr'
import { setSkin } from '@/kit/browser/skin'
import { closeAd, hideModal, isModalOpen, showAd, showModal, toast } from '@/kit/overlays'
import { observePages, push } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'
import * as appState from './appState'

export function goSchoolInfo(id: string) {
  if (id) void push('/packageTools/school-choice/school-detail', { id })
}

/** What templates can use without an import. */
const helpers = {
  $showModal: showModal,
  $hide: hideModal,
  $showAd: showAd,
  $closeAd: closeAd,
  $showToast: toast,
  $getNoticeInfo: getNoticeInfo,
  $customEvent: customEvent,
  $util: { ...money, ...numbers, ...pictures, ...text, ...texts, ...time },
  $sysinfo: systemInfo(),
  $userConfig: { ...userInfo, ...userAuth, ...temporaryConfig },
  $loginMgr: loginMgr,
  $dataMgr: dataMgr,
  $staticstics: statistics,
  $appState: appState,
  $tipShow: {
    // Asks anew at each read, where a plain property would keep the answer from the moment this
    // module loaded.
    get tipType() {
      return isModalOpen()
    },
  },
  $goArticleDetail: goArticleDetail,
  $goSchoolInfo: goSchoolInfo,
  $spliceDomainUrl: spliceDomainUrl,
  currency: money.currency,
  get skinStyle() {
    return userInfo.userInfo.state.skinStyle
  },
}

type Helpers = typeof helpers
declare module 'vue' {
  interface ComponentCustomProperties extends Helpers {}
}

export function installAppHelpers(app: App) {
  // Copies descriptors rather than values: a spread or Object.assign would read skinStyle once and
  // leave templates with that first skin.
  Object.defineProperties(app.config.globalProperties, Object.getOwnPropertyDescriptors(helpers))
  // The effect runs at once and reads the getter, which ties it to the store, so setSkin follows
  // later changes too.
  watchEffect(() => setSkin(helpers.skinStyle))
  observePages({ show: resetShareData })
}
