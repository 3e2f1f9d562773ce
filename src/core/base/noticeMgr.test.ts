/*
 * Checks when a page has a notice, and that a login leads to a refresh of the home feed.
 */
import { expect, it, vi } from 'vitest'
import { eEventType, registerEvent, sendEvent } from './customEvent'
import { getNoticeInfo, init } from './noticeMgr'

const START = 1579276800
const END = 1580659200

// Both ends of the period count as inside; one second beyond either is outside. "index" has no
// notice at any time.
it.each([
  ['mall-hall', START - 1, false],
  ['mall-hall', START, true],
  ['online-education', END, true],
  ['mall-hall', END + 1, false],
  ['index', START, false],
])('"%s" has a notice at %i: %s', async (page, seconds, isShown) => {
  vi.setSystemTime(seconds * 1000)
  const notice = await getNoticeInfo(page)
  expect(notice?.info.title).toBe(isShown ? '春节放假公告' : undefined)
})

it('has the home feed refreshed at every login', () => {
  // Called once only: each call adds another listener, and two would double the refreshes.
  init()
  const refresh = vi.fn()
  registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refresh)
  sendEvent(eEventType.LOGIN_SUCCESS)
  sendEvent(eEventType.LOGIN_SUCCESS)
  expect(refresh).toHaveBeenCalledTimes(2)
})
