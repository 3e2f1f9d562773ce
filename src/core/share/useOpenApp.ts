import { onScopeDispose } from 'vue'
import { loadAddress } from '@/kit/browser/hostPage'
import { hideLoading, showLoading } from '@/kit/overlays'
import { openUrlAndWait } from '@/kit/phone/device'
import { settings } from '@/settings'
import { watchForApp } from './appAttempt'

/** So many ms the app has to open before it counts as not installed. */
const APP_PATIENCE = 3000

/** Leads from a page of the web edition into the app by a link, or to the app's package when nothing opens. */
export function useOpenApp(indicator: { title: string; mask?: boolean }) {
  let isTrying = false
  let stopWatching = () => {}

  function endAttempt() {
    if (isTrying) hideLoading()
    isTrying = false
    stopWatching()
  }

  onScopeDispose(endAttempt)

  return async function openApp(link: string) {
    if (isTrying) return
    isTrying = true
    await openUrlAndWait(link)
    if (!isTrying) return
    showLoading(indicator)
    stopWatching = watchForApp(APP_PATIENCE, (hasOpened) => {
      endAttempt()
      if (!hasOpened) loadAddress(settings.apkUrl)
    })
  }
}
