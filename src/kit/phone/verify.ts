import { isSimKnown, simNumber } from '../emulator/simCard'
import { hideLoading } from '../overlays/notices'
import { openOverlay } from '../overlays/shown'
import { systemInfo } from './device'

/** What the carrier's own page says. */
export interface VerifyPage {
  /** Without one the page has no title bar */
  title?: string
  slogan?: string
  logo?: string
  button: string
  switchAccount: string
  /** Stands before the documents */
  consent: string
  documents: { title: string; url: string }[]
}

/** A result is the JSON text of a record with `code`, and with `token` when the code is "600000". */
type OnResult = (result: string) => void

/** The carrier's check that the phone in hand has the number of its SIM card. */
export interface VerifyService {
  isAvailable(): Promise<boolean>
  /** Shows the carrier's page: "600001" tells that it shows, one more result ends the request. */
  getLoginToken(page: VerifyPage, onResult: OnResult): Promise<void>
  /** Asks for a token without a page. */
  getVerifyToken(onResult: OnResult): void
  closePage(): void
}

const result = (code: string) =>
  JSON.stringify(code === '600000' ? { code, token: `one-click-${simNumber()}` } : { code })

let closePage = () => {}

const service: VerifyService = {
  isAvailable: async () => isSimKnown(),
  async getLoginToken(page, onResult) {
    const view = await import('../emulator/OneClickPage.vue').catch(() => null)
    if (!view) return onResult(result('600002'))
    closePage()
    hideLoading() // on a phone the carrier's page covers it
    closePage = openOverlay<string>(view.default, { page }, (code = '700000') => onResult(result(code)))
    onResult(result('600001'))
  },
  getVerifyToken: (onResult) => queueMicrotask(() => onResult(result('600000'))),
  closePage: () => closePage(),
}

/** null on a phone without the service. */
export const verifyService = () => (systemInfo().platform === 'web' ? null : service)
