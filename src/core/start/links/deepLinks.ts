import { isUserLogin } from '@/core/session/storedUser'
import { launchArguments } from '@/kit/app'
import { text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { isRegistered, relaunch } from '@/kit/pages'
import { decode } from '@/kit/pages/address'
import { settings } from '@/settings'

const { appScheme, wechatScheme, universalLink } = settings

/** What stands before a percent-encoded route. */
const encodedLinks = [`${universalLink}?vevozeva=`, `${wechatScheme}://vevozeva=`, `${appScheme}://vevozeva=`]

/** Opens the page of the link that brought the app up; a user without a phone number gets there after the login. */
export function checkH5OpenAppPage() {
  const link = launchArguments()
  if (!link) return
  const route = registeredRouteOf(link)
  const opensNow = route !== '' && isUserLogin()
  if (opensNow) void relaunch(route)
  writeStorage('h5Url', opensNow ? '' : route)
}

/** The page of a link that has waited for a login. It belongs to the first user who signs in, so it is gone then. */
export function takeWaitingPage(): string {
  const route = readStorage('h5Url', text) ?? ''
  if (route) writeStorage('h5Url', '')
  return route
}

/** The page that a link names; '' for "velmora://" alone, which only brings the app up, and for what is no page. */
function registeredRouteOf(link: string) {
  const route = routeOf(link)
  return /^\/./.test(route) && isRegistered(route) ? route : ''
}

function routeOf(link: string) {
  const start = encodedLinks.find((one) => link.startsWith(one))
  if (start) return decode(link.slice(start.length))
  return link.startsWith(`${appScheme}://`) ? link.slice(`${appScheme}:/`.length) : ''
}
