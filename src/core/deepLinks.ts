import { isUserLogin } from '@/core/storedUser'
import { launchArguments } from '@/kit/app'
import { isRegistered, relaunch } from '@/kit/pages'
import { writeStorage } from '@/kit/storage'
import { settings } from '@/settings'

const { appScheme, wechatScheme, universalLink } = settings

/** What stands before a percent-encoded route. */
const encodedLinks = [`${universalLink}?vevozeva=`, `${wechatScheme}://vevozeva=`, `${appScheme}://vevozeva=`]

/** Opens the page of the link that brought the app up; a user without a phone number gets there after the login. */
export function checkH5OpenAppPage() {
  const link = launchArguments()
  if (!link) return
  const wish = routeOf(link)
  const route = /^\/./.test(wish) && isRegistered(wish) ? wish : '' // "velmora://" alone only brings the app up
  const opens = route !== '' && isUserLogin()
  if (opens) void relaunch(route)
  writeStorage('h5Url', opens ? '' : route)
}

function routeOf(link: string) {
  const start = encodedLinks.find((one) => link.startsWith(one))
  if (start) return decode(link.slice(start.length))
  return link.startsWith(`${appScheme}://`) ? link.slice(`${appScheme}:/`.length) : ''
}

function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return ''
  }
}
