/*
 * Runs launch links through checkH5OpenAppPage with the page kit mocked and storage left real.
 * Each link is tried twice: first by a user whose route has to wait in 'h5Url', then by one who is
 * taken to the page at once.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { launchArguments } from '@/kit/app'
import { text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { isRegistered, relaunch } from '@/kit/pages'
import { settings } from '@/settings'
import { checkH5OpenAppPage } from './deepLinks'

vi.mock('@/kit/app')
vi.mock('@/kit/pages')

const storedUser = (token: string) => writeStorage('userInfo', { currUsr: 'a', users: [{ uid: 'a', token }] })

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(isRegistered).mockImplementation((url) => /^\/(|pages\/my\/my|mine\/focus_fans)(\?|$)/.test(url))
  // A leftover route makes the difference visible: a link without a page overwrites it with '',
  // while a start without a link keeps it.
  writeStorage('h5Url', '/waiting')
})

it.each([
  ['velmora://pages/my/my', '/pages/my/my'],
  ['velmora://vevozeva=%2Fmine%2Ffocus_fans', '/mine/focus_fans'],
  [`${settings.universalLink}?vevozeva=%2Fmine%2Ffocus_fans%3Fuid%3D1`, '/mine/focus_fans?uid=1'],
  [`${settings.wechatScheme}://vevozeva=%2Fmine%2Ffocus_fans`, '/mine/focus_fans'],
  [`${settings.universalLink}?vevozeva=mine%2Ffocus_fans`, ''],
  [`${settings.universalLink}?vevozeva=%`, ''],
  ['velmora://no/such/page', ''],
  ['velmora://', ''],
  ['https://other.example/?vevozeva=%2Fmine%2Ffocus_fans', ''],
])('%s leads to "%s"', (link, route) => {
  vi.mocked(launchArguments).mockReturnValue(link)
  storedUser('visitor-0')
  checkH5OpenAppPage()
  expect(readStorage('h5Url', text)).toBe(route)
  expect(relaunch).not.toHaveBeenCalled()

  // The same link again, now with a login: the page opens and the route that waited is cleared.
  storedUser('token-2')
  checkH5OpenAppPage()
  expect(readStorage('h5Url', text)).toBe('')
  expect(vi.mocked(relaunch).mock.calls).toEqual(route ? [[route]] : [])
})

it('leaves a waiting page alone when no link opened the app', () => {
  vi.mocked(launchArguments).mockReturnValue('')
  checkH5OpenAppPage()
  expect(readStorage('h5Url', text)).toBe('/waiting')
})
