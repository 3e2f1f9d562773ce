import type { Host } from '../host'
import { inTurn } from '../pages/moves'

const nothing = async () => {}

/** The web edition: a browser with no phone behind it. What needs another app ends as if that app were missing. */
export const web: Host = {
  phone: () => ({ platform: 'web', system: 'Web', appSource: '0' }),
  userAgent: () => navigator.userAgent,
  isInstalled: () => false,
  sendMessage() {},
  async openOutside(url) {
    if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener')
    else location.href = url
  },
  openAppSettings: nothing,
  installPackage: () => Promise.reject(new Error('A browser installs no packages')),
  // A browser can't close the app, so it leaves for a page that says so. It waits its turn among the moves: a back press
  // that is still being undone would cancel the leaving.
  quit: () => void inTurn(() => location.replace(`${import.meta.env.BASE_URL}closed.html`)),
  addressAt: async () => undefined,
  pay: async () => 'missing',
  weChat: {
    getCode: async () => '',
    authorize: async () => '',
    askProfile: async () => ({}),
    askPhone: async () => ({}),
    share: async () => false,
    launchApp: async () => 'error',
  },
  authorizeQQ: async () => undefined,
  verifyService: () => null,
  // Counts as allowed, so that no screen asks for a setting that isn't there.
  push: { clientId: () => '', isAllowed: () => true, openSettings: nothing },
  trackEvent() {},
}
