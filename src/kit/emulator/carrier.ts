/*
 * Plays the carrier's one-click login with JSON results. `closePage` holds the way to close the
 * latest page, for the app and for the next request alike.
 */
import type { VerifyService } from '../host'
import { hideLoading } from '../overlays/notices'
import { openOverlay } from '../overlays/shown'
import { isSimKnown, simNumber } from './simCard'

const result = (code: string) =>
  JSON.stringify(code === '600000' ? { code, token: `one-click-${simNumber()}` } : { code })

/**
 * Does nothing until a page has been opened, so closing needs no check.
 */
let closePage = () => {}

export const carrier: VerifyService = {
  isAvailable: async () => isSimKnown(),
  async getLoginToken(page, onResult) {
    const view = await import('./OneClickPage.vue').catch(() => null)
    if (!view) return onResult(result('600002'))
    closePage()
    hideLoading() // on a phone the carrier's page covers it
    // A page that closes without a value reports "700000". This callback may come long after the
    // "600001" below.
    closePage = openOverlay<string>(view.default, { page }, (code = '700000') => onResult(result(code)))
    onResult(result('600001'))
  },
  getVerifyToken: (onResult) => queueMicrotask(() => onResult(result('600000'))),
  closePage: () => closePage(),
}
