import { getUserInfos } from '@/core/content/people/social'
import { checkUserAuth, checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { openAppOr, openIosApp } from '@/core/share/appAttempt'
import { appSchemeLink, isInWeChat, isIos, isWebEdition, openIosAppStore } from '@/core/share/webEdition'
import { oneAtATime } from '@/core/use/oneAtATime'
import { loadAddress } from '@/kit/browser/hostPage'
import { push, stack } from '@/kit/pages'
import { settings } from '@/settings'

const PACKAGE_DELAY = 2000

/** Leads the reader of a shared page to the app. In the app itself, all that a reader can lack is a login. */
export async function download() {
  const { url_share_user_id: sharer, book_id, id, answerId } = stack().at(-1)?.options ?? {}
  if (!isWebEdition()) checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)
  else if (sharer && !checkUserAuth(USER_AUTH.AUTH_PHONE)) await openInvitation(sharer, book_id ?? id ?? answerId ?? '')
  else getApp(openAppThenPackage)
}

/** Goes to the store or the app, as the phone and its browser allow. Android's browsers are left to the caller. */
export function getApp(onAndroid: () => void) {
  if (isInWeChat() && isIos()) openIosAppStore()
  else if (isInWeChat()) loadAddress(settings.appMarket)
  else if (isIos()) openIosApp()
  else onAndroid()
}

const openAppThenPackage = () => openAppOr(appSchemeLink(), PACKAGE_DELAY, () => loadAddress(settings.apkUrl))

const openInvitation = oneAtATime(async (uid: string, downLoadArticleId: string) => {
  const [sharer] = await getUserInfos([uid])
  await push('/pages/operation/invitation-download', {
    uid: encodeURIComponent(uid),
    name: encodeURIComponent(sharer?.name ?? ''),
    downLoadArticleId,
  })
})
