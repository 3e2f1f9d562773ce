import { readSessionText, writeSessionText } from '../io/storage'

type Trait = 'device' | 'browser' | 'appSource'

/** What phone the browser plays, for the session: "?device=ios&appSource=6" before the "#" of the address. */
export function played(trait: Trait): string | null {
  const asked = new URLSearchParams(location.search).get(trait)
  if (asked) writeSessionText(trait, asked)
  return asked || readSessionText(trait)
}

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X)'
const ANDROID = 'Mozilla/5.0 (Linux; Android 14)'

const USER_AGENTS = new Map([
  ['ios', `${IPHONE} Mobile Safari/604.1`],
  ['android', `${ANDROID} Chrome/130.0 Mobile Safari/537.36`],
  ['wechat-ios', `${IPHONE} Mobile MicroMessenger/8.0`],
  ['wechat-android', `${ANDROID} Mobile MicroMessenger/8.0`],
])

export const playedUserAgent = () => USER_AGENTS.get(played('browser') ?? '')

/**
 * A shared link names its page by a plain path, and on a phone it opens in a browser. This must run before the page
 * stack rewrites the address.
 */
export function playWebEditionForLinks() {
  const isSharedLink = !/(\/|\.html)$/.test(location.pathname)
  const isBrowser = Boolean(played('browser')) || isSharedLink
  if (!played('device') && isBrowser) writeSessionText('device', 'web')
}
