import * as statistics from '@/core/phone/statistics'
import { getAppConfig, setSystemInfo } from '@/core/server/config'
import { whenQuiet } from '@/core/server/line'
import { isUserLogin } from '@/core/session/storedUser'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getDataTable } from '@/core/tables/dataMgr'
import { localLogin } from '@/core/user/loginMgr'
import { closeSplash, isSplashShown } from '@/kit/app'
import { boolean } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { back, preload, relaunch, topRoute } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'

/** Installations from these sources ask for the agreement before anything else. */
const AGREEMENT_SOURCES = [6]
const SPLASH_LIMIT = 10_000
const LOGIN = 'pages/login/login'

/** Gets the configuration, decides between the home tab and the login screen, and restores the user. */
export async function openFirstScreen(source: number) {
  setTimeout(endSplash, SPLASH_LIMIT)
  if (!isUserLogin()) void (isAtHome() ? preload(LOGIN) : whenQuiet().then(() => preload(LOGIN)))
  const asksFirst = AGREEMENT_SOURCES.includes(source)
  if (asksFirst) askForAgreement()

  const phone = systemInfo()
  setSystemInfo(phone)
  statistics.init(phone)
  await getAppConfig()
  if (!asksFirst) void letIn()
  await localLogin()
  commitTemporaryConfig('isNoNeedRefreshShopDetail', null) // left behind when the last run ended on a goods page
}

function askForAgreement() {
  if (readStorage('isAgreement', boolean)) writeStorage('isAgreementFirst', true)
  if (readStorage('isAgreementFirst', boolean)) void letIn()
  else void relaunch('/pages/agreement/agreement', { type: 2, first: 1 })
}

const isAtHome = () => ['', 'pages/index/index'].includes(topRoute())

/** The home tab is for users with a phone number. Whoever followed a link to another page may look at that first. */
async function letIn() {
  const isUser = isUserLogin()
  if (isAtHome() && isUser) return endSplash()
  // The first cards of the home tab do without texts. Elsewhere fields and buttons would stand there without words.
  const texts = getDataTable('texts')
  if (isAtHome()) await relaunch(`/${LOGIN}`, { noThird: 1, firstOpen: 1 })
  else if (isUser && topRoute() === LOGIN) await back() // another tab has signed the user in
  await texts
  endSplash()
}

function endSplash() {
  const isShown = isSplashShown()
  if (isShown) closeSplash()
  console.log(isShown ? '启动界面未关闭' : '启动界面已关闭')
}
