/*
 * Checks where `download` leads a reader in the web edition. The page's query and the browser's
 * name are faked, and what counts is either the invitation page opened or the addresses left for.
 * A visitor without a phone number on a shared page gets the invitation; other readers go to a
 * store or the app, depending on the browser.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { loadAddress } from '@/kit/browser/hostPage'
import { writeSessionText } from '@/kit/io/storage'
import { type Query, type StackEntry, stack } from '@/kit/pages'
import { openUrl, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'
import { fakeServer, offline } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import { download } from './download'

// Both ways of opening an address share one mock, so `left` sees a call whichever of them the code
// uses.
vi.mock('@/kit/phone/device', async (original) => {
  const openUrl = vi.fn()
  return { ...(await original<object>()), userAgent: vi.fn(), openUrl, openUrlAndWait: openUrl }
})
vi.mock('@/kit/browser/hostPage')
vi.mock('@/kit/pages')

const INVITATION = '/pages/operation/invitation-download'

function readPage(options: Query, browser = 'Android') {
  vi.mocked(stack).mockReturnValue([{ options } as StackEntry])
  vi.mocked(userAgent).mockReturnValue(browser)
}
/**
 * Lists the `openUrl` addresses before those of `loadAddress`, whatever the order of the calls.
 */
const left = () => [...vi.mocked(openUrl).mock.calls, ...vi.mocked(loadAddress).mock.calls].flat()

beforeEach(() => {
  vi.clearAllMocks()
  writeSessionText('device', 'web')
  actAs(USER_AUTH.VISTOR)
})

// With both ids present `book_id` wins, so the second row expects b1 and not d1. The two
// simultaneous calls must open one invitation, which `oneAtATime` ensures. The name arrives
// encoded, as A%26B, since a bare "&" would end the parameter.
test.each<[Query, string]>([
  [{ answerId: 's1' }, 's1'],
  [{ id: 'd1', book_id: 'b1' }, 'b1'],
])("a visitor of a shared page with %j is invited in the sharer's name", async (query, content) => {
  fakeServer({ getUserInfos: { user_list: [{ name: 'A&B' }] } })
  readPage({ ...query, url_share_user_id: 'u1' })
  await Promise.all([download(), download()])
  expect(openedPages()).toEqual([`${INVITATION}?uid=u1&name=A%26B&downLoadArticleId=${content}`])
})

test('the invitation opens without the name too', async () => {
  fakeServer({ getUserInfos: offline })
  readPage({ url_share_user_id: 'u1' })
  await download()
  expect(openedPages()).toEqual([`${INVITATION}?uid=u1&name=&downLoadArticleId=`])
})

// Only the plain Android browser has a second step: nothing more at 1999 ms, then the package at
// 2000 ms, which is `PACKAGE_DELAY`.
test.each([
  ['Android MicroMessenger', [settings.appMarket], []],
  ['iPhone MicroMessenger', [settings.appStore], []],
  ['iPhone Safari', [settings.universalLink], []],
  ['Android', ['velmora://'], [settings.apkUrl]],
])('in %s a reader with a phone number goes to %j, and 2 s later to %j', async (browser, first, later) => {
  vi.useFakeTimers()
  actAs(USER_AUTH.AUTH_PHONE)
  readPage({ url_share_user_id: 'u1' }, browser)
  await download()
  vi.advanceTimersByTime(1999)
  expect(left()).toEqual(first)
  vi.advanceTimersByTime(1)
  expect(left()).toEqual([...first, ...later])
})

test('a page that nobody has shared invites nobody', async () => {
  readPage({ id: 't1' }, 'Android MicroMessenger')
  await download()
  expect([openedPages(), left()]).toEqual([[], [settings.appMarket]])
})
