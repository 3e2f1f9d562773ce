/*
 * Opens entries of the my tab as users of different levels and compares the url that results.
 * Tokens and flags live in real stores; only pages and overlays are mocked.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { userInfo } from '@/core/session/userInfo'
import { openedPages } from '@/testing/opened'
import * as entries from './myEntries'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const LOGIN = '/pages/login/login'

/**
 * The token's ending tells the level, as nothing else differs between the three. The & in the uid
 * shows that goPageFocus encodes it, as q%26a.
 */
function signIn(level: 0 | 1 | 2) {
  userInfo.commit('restoreLocal', {})
  userInfo.commit('onLogin', { uid: 'q&a', token: `token-${level}` })
}

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
})

// For a page of level 2, level 1 is sent to bind a phone and level 0 to log in.
it.each([
  [2, () => entries.goPageDistribution({ distributor: 1 }), '/mine/distributor/distributor'],
  [2, () => entries.goPageDistribution({ distributor: 0 }), '/mine/distributor/distributor-common'],
  [2, entries.goPageChildren, '/packageTools/children_files/children_files'],
  [1, () => entries.goChildFiles([]), '/packageTools/children_files/edit_file?origin=true'],
  [1, () => entries.goChildFiles(), '/packageTools/children_files/children_files'],
  [2, () => entries.goPagePerson(entries.works.videos), '/mine/person?pageType=publish&tabType=4'],
  [1, () => entries.goPageFocus(), '/mine/focus_fans?uid=q%26a&isFocus=1'],
  [1, () => entries.goPageBalance(), `${LOGIN}?isBindPhone=1`],
  [0, () => entries.goPageBalance(), `${LOGIN}?noThird=1&firstOpen=0`],
  [0, () => entries.goPageNotify(), LOGIN],
] as const)('leads a user of level %i by %s to %s', (level, open, url) => {
  signIn(level)
  open()
  expect(openedPages()).toEqual([url])
})

it('has a login go on to the gift codes only when they asked for it', () => {
  signIn(0)
  entries.goPageConversion({})
  // The visitor was turned away, so the flag stays for the login to find.
  expect(getTemporaryConfig('isConversion')).toBe(true)
  signIn(2)
  entries.goPageConversion({ gift: { price: 39900 } })
  expect(openedPages().at(-1)).toBe('/mine/conversion/conversion?pcice=39900')
  expect(getTemporaryConfig('isConversion')).toBe(false)
})
