import { sendReport } from '@/core/client/requests'
import { getShareInfo } from '@/core/session/shareInfo'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { takeWaitingPage } from '@/core/start/links/deepLinks'
import { back, isRegistered, type Query, relaunch, replace, switchTab } from '@/kit/pages'

const HOME = '/pages/index/index'

/** The page of an address that may come from outside the app, or the home tab if it names none. */
export const ownPage = (url: string) => (url.startsWith('/') && isRegistered(url) ? url : HOME)

/** What the login was asked for. */
export interface LoginPurpose {
  /** The query with which the login screen was opened */
  query: Query
  /** The user wants to redeem a gift code. */
  isConversion: boolean
}

/** Opens the page whose link has waited for a login, if one has. */
export function openWaitingPage(): Promise<void> | undefined {
  const page = takeWaitingPage()
  return page ? relaunch(ownPage(page)) : undefined
}

/** Leads a user who signed in to where the login was asked for; the first reason that applies wins. */
export function goBackPage({ query, isConversion }: LoginPurpose, isCodeLogin = false): Promise<void> {
  const { goBackPageUrl = '', formShare, isFromRetCode } = query
  const share = getShareInfo()
  const opening = openWaitingPage()
  if (opening) return opening
  if (isConversion) return isCodeLogin ? replace('/mine/conversion/conversion') : switchTab('/pages/my/my')
  if (goBackPageUrl === 'temporary') return back()
  if (formShare === '1' && share.path) return relaunch(ownPage(`/${share.path}${share.param ?? ''}`))
  if (goBackPageUrl) return relaunch(ownPage(goBackPageUrl))
  return isFromRetCode === '1' ? relaunch(HOME) : back()
}

/** Has a new user complete the profile. The page whose link has waited opens after that. */
export function welcome({ query, isConversion }: LoginPurpose, firstOpen = query.firstOpen ?? '0'): Promise<void> {
  if (isConversion) {
    sendReport('cmdLoginFromPage', { from_page: 1 })
    commitTemporaryConfig('isConversion', false)
  }
  return replace('/pages/login/complete-information/complete-information', {
    firstOpen,
    next: takeWaitingPage() || undefined,
  })
}

/** Goes back without a login. What it was asked for must not steer a later one. */
export function giveUp(): Promise<void> {
  commitTemporaryConfig('isConversion', false)
  commitTemporaryConfig('isClickTools', '')
  return back()
}
