import { onScopeDispose } from 'vue'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { onAppHide } from '@/kit/app'
import { loadAddress } from '@/kit/browser/hostPage'
import { hideLoading, showLoading } from '@/kit/overlays'
import { openUrlAndWait } from '@/kit/phone/device'
import { settings } from '@/settings'

/** So many ms the app has to open before it counts as not installed. */
const APP_PATIENCE = 3000

/** Leads from a page of the web edition into the app by a link, or to the app's package when nothing opens. */
export function useOpenApp(indicator: { title: string; mask?: boolean }) {
  const { after } = usePageTimers()
  let isTrying = false
  let hasApp = false

  // A browser learns that the app has opened only by going to the background.
  const stopListening = onAppHide(() => {
    hasApp ||= isTrying
  })

  function endAttempt() {
    if (isTrying) hideLoading()
    isTrying = false
  }

  onScopeDispose(() => {
    stopListening()
    endAttempt()
  })

  return async function openApp(link: string) {
    if (isTrying) return
    isTrying = true
    await openUrlAndWait(link)
    if (!isTrying) return
    showLoading(indicator)
    after(APP_PATIENCE, () => {
      endAttempt()
      if (!hasApp) loadAddress(settings.apkUrl)
    })
  }
}
