import { onAppHide } from '@/kit/app'
import { openUrl, openUrlAndWait, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'
import { appSchemeLink, openIosAppStore, routeQuery } from './webEdition'

/**
 * Tells whether a link that was just opened has brought the app up, which has so many ms for it. A browser learns that only
 * by going to the background. While it asks whether to open the app, the page has no focus, and the time stands still.
 * Answers a function that ends the watch.
 */
export function watchForApp(patience: number, tell: (hasOpened: boolean) => void) {
  let timer: ReturnType<typeof setTimeout>
  const listeners = new AbortController()
  const { signal } = listeners

  function stop() {
    clearTimeout(timer)
    listeners.abort()
    stopListening()
  }
  const end = (hasOpened: boolean) => {
    stop()
    tell(hasOpened)
  }
  const count = () => {
    clearTimeout(timer)
    timer = setTimeout(end, patience, false)
  }

  const stopListening = onAppHide(() => end(true))
  addEventListener('blur', () => clearTimeout(timer), { signal })
  addEventListener('focus', count, { signal })
  count()
  return stop
}

/** Opens the app by a link, or goes on to where it can be had when nothing opens. */
export async function openAppOr(link: string, patience: number, getIt: () => void) {
  await openUrlAndWait(link)
  watchForApp(patience, (hasOpened) => hasOpened || getIt())
}

const STORE_DELAY = 2000

/** Goes from a browser to the app, at the route where one is given. */
export function openIosApp(route = '') {
  if (userAgent().includes('Safari')) {
    openUrl(`${settings.universalLink}${route && '?'}${routeQuery(route)}`)
    return
  }
  void openAppOr(appSchemeLink(route), STORE_DELAY, openIosAppStore)
}
