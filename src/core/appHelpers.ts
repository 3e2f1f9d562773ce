/*
 * Gathers the functions and state that components reach through their instance, and installs them
 * on a Vue app. Installing also ties the document's skin to the user's state and clears the shared
 * data whenever a page shows. The two article and school openers are exported for use outside
 * templates as well.
 */
import { type App, watchEffect } from 'vue'
import * as appState from '@/core/appState'
import { spliceDomainUrl } from '@/core/config'
import * as customEvent from '@/core/customEvent'
import * as dataMgr from '@/core/dataMgr'
import * as loginMgr from '@/core/loginMgr'
import { getNoticeInfo } from '@/core/noticeMgr'
import * as statistics from '@/core/statistics'
import * as userConfig from '@/core/userConfig'
import * as money from '@/core/util/money'
import * as numbers from '@/core/util/numbers'
import * as pictures from '@/core/util/pictures'
import { resetShareData } from '@/core/util/share'
import * as text from '@/core/util/text'
import * as time from '@/core/util/time'
import { systemInfo } from '@/kit/device'
import { closeAd, hideModal, isModalOpen, showAd, showModal, toast } from '@/kit/overlays'
import { observePages, push } from '@/kit/pages'
import { writeQuery } from '@/kit/pages/address'
import { setSkin } from '@/kit/skin'

/**
 * Makes an opener for one route. Entries of extra are spread after the id, so an "id" among them
 * would win.
 */
const openWithId =
  (route: string) =>
  (id: string, extra: object = {}) => {
    // Templates may pass a value that is no string at run time; then nothing opens.
    if (typeof id !== 'string' || !id) return
    void push(`${route}?${writeQuery({ id, ...extra })}`)
  }

export const goArticleDetail = openWithId('/pages/index/news/news')
export const goSchoolInfo = openWithId('/packageTools/school-choice/school-detail')

/** What templates can use without an import. */
const helpers = {
  $showModal: showModal,
  $hide: hideModal,
  $showAd: showAd,
  $closeAd: closeAd,
  $showToast: toast,
  $getNoticeInfo: getNoticeInfo,
  $customEvent: customEvent,
  /** The formats; the rest of util would make every start slower. */
  $util: { ...money, ...numbers, ...pictures, ...text, ...time },
  $sysinfo: systemInfo(),
  $userConfig: userConfig,
  $loginMgr: loginMgr,
  $dataMgr: dataMgr,
  $staticstics: statistics,
  $appState: appState,
  $tipShow: {
    // A getter, so that each read asks anew instead of keeping the answer from start-up.
    get tipType() {
      return isModalOpen()
    },
  },
  $goArticleDetail: goArticleDetail,
  $goSchoolInfo: goSchoolInfo,
  $spliceDomainUrl: spliceDomainUrl,
  currency: money.currency,
  // Read on each access, which lets a render or an effect that uses it follow the state.
  get skinStyle() {
    return userConfig.userInfo.state.skinStyle
  },
}

type Helpers = typeof helpers
/**
 * Derived from the object itself, so a new helper is typed in templates without a second list.
 */
declare module 'vue' {
  interface ComponentCustomProperties extends Helpers {}
}

export function installAppHelpers(app: App) {
  // Copying descriptors keeps the getters. Object.assign would read skinStyle once and store that
  // value for good.
  Object.defineProperties(app.config.globalProperties, Object.getOwnPropertyDescriptors(helpers))
  watchEffect(() => setSkin(helpers.skinStyle))
  observePages({ show: resetShareData })
}
