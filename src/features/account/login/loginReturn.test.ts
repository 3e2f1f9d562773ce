/*
 * Checks where a user is led after signing in, by looking at which mocked navigation function is
 * called and with what. goBackPage weighs several reasons in a fixed order, so many cases set two
 * of them at once to show which wins. A link that waits in storage beats the others and is used up
 * when taken.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setShareInfo } from '@/core/session/shareInfo'
import { text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { back, isRegistered, type Link, relaunch, replace, switchTab } from '@/kit/pages'
import { goBackPage, welcome } from './loginReturn'

vi.mock('@/kit/pages')

const HOME = '/pages/index/index'
const setting = '/mine/setting?a=1'

beforeEach(() => {
  vi.resetAllMocks()
  localStorage.clear()
  // resetAllMocks also drops implementations, so this is set anew for each test. The leading slash
  // is optional here, which leaves it to ownPage to turn down "mine/setting".
  vi.mocked(isRegistered).mockImplementation((url): url is Link => /^\/?(mine|pages)\//.test(url))
  // Share details are present in all tests, yet they count only when the query has formShare "1".
  setShareInfo({ info: null, is_used: false, path: 'pages/my/my', param: '?share=1' })
})

const go = (query: Record<string, string>, isConversion = false, isCodeLogin = false) =>
  goBackPage({ query, isConversion }, isCodeLogin)

it.each([
  ['one screen back', {}, back, []],
  ['one screen back for a moment’s login', { goBackPageUrl: 'temporary' }, back, []],
  ['to the page that was asked for', { goBackPageUrl: setting }, relaunch, [setting]],
  ['to the shared page', { formShare: '1', goBackPageUrl: setting }, relaunch, ['/pages/my/my?share=1']],
  ['home after the account was frozen', { isFromRetCode: '1' }, relaunch, [HOME]],
  ['home in place of an address that is no page', { goBackPageUrl: 'javascript:alert(1)' }, relaunch, [HOME]],
])('leads %s', async (_, query, move, args) => {
  await go(query)
  expect(move).toHaveBeenCalledExactlyOnceWith(...args)
})

it('leads to gift codes after a login by code, else to the my tab that offers them', async () => {
  await go({ goBackPageUrl: setting }, true, true)
  expect(replace).toHaveBeenCalledExactlyOnceWith('/mine/conversion/conversion')
  await go({ goBackPageUrl: setting }, true)
  expect(switchTab).toHaveBeenCalledExactlyOnceWith('/pages/my/my')
})

// A gift code and a return address are both set as well, and the waiting link still wins. A
// foreign address or one without a leading slash leads home, and is taken from storage all the
// same.
it.each([
  [setting, setting],
  ['https://other.example/', HOME],
  ['mine/setting', HOME],
])('opens a link that waited for the login before all else, once: %s', async (link, opened) => {
  writeStorage('h5Url', link)
  await go({ goBackPageUrl: '/pages/my/my' }, true)
  expect(relaunch).toHaveBeenCalledExactlyOnceWith(opened)
  expect(readStorage('h5Url', text)).toBe('')
})

// The link moves from storage into the form's query as next, so a later login can't open it again.
// firstOpen falls back to "0" because the query has none.
it('keeps the link that waited for a new user until her forms are done, and for nobody else', async () => {
  writeStorage('h5Url', setting)
  await welcome({ query: {}, isConversion: false })
  const forms = '/pages/login/complete-information/complete-information'
  expect(replace).toHaveBeenCalledExactlyOnceWith(forms, { firstOpen: '0', next: setting })
  expect(readStorage('h5Url', text)).toBe('')
})
