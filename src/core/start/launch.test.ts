/*
 * Follows the app through launch, return to the foreground, opening by a link and closing, by
 * calling the handlers that it registered with the mocked platform module. The first tests count
 * how often a link is looked for on each kind of phone; the last one sends real commands to a fake
 * server and checks their order.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { ShowOptions } from '@/kit/app'
import { number } from '@/kit/check'
import { readStorage } from '@/kit/io/storage'

vi.mock('./links/deepLinks')
vi.mock('./ksAppLoader')
vi.mock('./startupAd')
vi.mock('@/kit/app')
vi.mock('@/kit/pages')

const opened: ShowOptions = { path: 'pages/index/index', query: {} }

beforeEach(() => {
  vi.resetModules()
  vi.clearAllMocks()
  localStorage.clear()
  vi.spyOn(console, 'log').mockImplementation(() => {})
})

/** Starts the app on a phone, which then brings it to the foreground and opens it by links. */
async function start(device: string) {
  // Set before launch is imported, so the device is already known to code that reads it while
  // loading.
  sessionStorage.setItem('device', device)
  const { followAppLife } = await import('./launch')
  const { checkH5OpenAppPage } = await import('./links/deepLinks')
  const app = vi.mocked(await import('@/kit/app'))
  followAppLife()
  app.onAppLaunch.mock.lastCall![0]()
  return {
    show: () => app.onAppShow.mock.lastCall![0](opened),
    openLink() {
      app.launchKind.mockReturnValue('link')
      app.onNewIntent.mock.lastCall![0]()
    },
    checks: () => vi.mocked(checkH5OpenAppPage).mock.calls.length,
  }
}

it('looks for a link at each return on an Android phone', async () => {
  const { show, checks } = await start('android')
  show()
  show()
  expect(checks()).toBe(2)
})

it('looks for a link on an iPhone at the start and when one has opened the app', async () => {
  const { show, openLink, checks } = await start('ios')
  show()
  show()
  // The second return adds no check, because no link has opened the app since the first.
  expect(checks()).toBe(1)
  openLink()
  show()
  expect(checks()).toBe(2)
})

it('counts the starts', async () => {
  await start('ios')
  // Storage was emptied before the test, so two starts bring the counter to exactly 2.
  await start('ios')
  expect(readStorage('isFirstOpenApp', number)).toBe(2)
})

it('sends at once what the user has changed when she closes the app, and nothing twice if it comes back', async () => {
  await start('android')
  const { fakeServer, pending } = await import('@/testing/fakeServer')
  const { requestBody, sendReport, submit } = await import('@/core/client/requests')
  const app = vi.mocked(await import('@/kit/app'))
  const busy = pending<object>()
  const server = fakeServer({ queryPushStatus: busy.answer, shopShareBrowse: {}, setMyAreaTag: {}, getMyAreaTags: {} })
  const names = () => server.arrived.map(({ name }) => name)
  // Its answer is held back, which keeps the line busy, so the report, the change and the read
  // after it have to wait.
  void requestBody('queryPushStatus', {})
  sendReport('shopShareBrowse', { share_uid: 'a' })
  const change = submit('setMyAreaTag', { type: 1, id: 'a' })
  const read = requestBody('getMyAreaTags', { type: 1 })
  await vi.waitUntil(() => names().length)
  // Leaving the app sends the report and the change past the busy command. The read stays behind,
  // as it would change nothing on the server.
  app.onAppLeave.mock.lastCall![0]()
  await vi.waitUntil(() => names().length === 3)
  expect(names()).toEqual(['queryPushStatus', 'shopShareBrowse', 'setMyAreaTag'])
  busy.resolve({})
  // The change settles with the answer to its early sending.
  expect(await change).toEqual({})
  await read
  // Once the line is free only the read follows; a report or change sent again would show up here.
  expect(names().slice(3)).toEqual(['getMyAreaTags'])
})
