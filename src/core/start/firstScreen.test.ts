/*
 * Starts the app on phones with different tokens, pages and stored agreements, and watches which
 * screen opens and when the splash closes. The configuration and the texts are held back until a
 * test brings them, so it can look at the state before, between and after the two. Nothing draws a
 * page: relaunch is a mock, and topRoute keeps naming the page the phone began with.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { RouteName } from '@/kit/pages/registry'
import { settings } from '@/settings'

vi.mock('@/kit/app')
vi.mock('@/kit/pages')

const LOGIN = ['/pages/login/login', { noThird: 1, firstOpen: 1 }]
const AGREEMENT = ['/pages/agreement/agreement', { type: 2, first: 1 }]

interface Phone {
  token?: string
  source?: number
  page?: RouteName
  agreed?: 'isAgreement' | 'isAgreementFirst'
}

/** Starts a new run of the app, whose configuration comes when the test brings it. */
async function start({ token, source = 0, page = 'pages/index/index', agreed }: Phone) {
  // Gives each run new module state. The imports have to come after it, or the test would hold
  // other instances than the ones openFirstScreen uses.
  vi.resetModules()
  const { openFirstScreen } = await import('./firstScreen')
  const { isLogin } = await import('@/core/session/userAuth')
  const { closeSplash, isSplashShown } = vi.mocked(await import('@/kit/app'))
  const { writeStorage } = await import('@/kit/io/storage')
  const { relaunch, stack, topRoute } = vi.mocked(await import('@/kit/pages'))
  const { fakeServer, pending } = await import('@/testing/fakeServer')

  const [config, texts] = [pending<object>(), pending<object>()]
  const files = { [settings.configUrl]: config.answer, 'texts.json': texts.answer }
  fakeServer({ userVisitorReg: { uid: 'v', token: 'visitor-0' } }, files)
  isSplashShown.mockReturnValue(true)
  relaunch.mockResolvedValue()
  stack.mockReturnValue([])
  topRoute.mockReturnValue(page)
  // Storage must be filled before openFirstScreen runs, since it looks for a stored user and
  // agreement right away.
  if (token) writeStorage('userInfo', { currUsr: 'a', users: [{ uid: 'a', token }] })
  if (agreed) writeStorage(agreed, true)
  vi.useFakeTimers()
  // Not awaited, because it can't finish before the test brings the configuration.
  void openFirstScreen(source)
  await vi.advanceTimersByTimeAsync(0)

  async function bringConfig() {
    config.resolve({ url_api: 'http://api' })
    await vi.advanceTimersByTimeAsync(0)
  }
  async function bringTexts() {
    texts.resolve({ data: [] })
    await vi.advanceTimersByTimeAsync(0)
  }
  return { bringConfig, bringTexts, relaunch, closeSplash, isLogin }
}

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
})

// Only token-2 counts as a user with a phone number here: at home it needs no login screen and no
// texts, so the configuration alone closes the splash. On mine/setting the same token waits for
// the texts too. The visitor on the news page isn't sent to the login, because only the home tab
// demands it.
it.each<Phone & { opens: unknown[]; needsTexts: boolean }>([
  { opens: [LOGIN], needsTexts: true },
  { token: 'token-1', opens: [LOGIN], needsTexts: true },
  { token: 'token-3', opens: [LOGIN], needsTexts: true },
  { token: 'token-2', opens: [], needsTexts: false },
  { token: 'token-2', page: 'mine/setting', opens: [], needsTexts: true },
  { token: 'visitor-0', page: 'pages/index/news/news', opens: [], needsTexts: true },
])('$token $page opens $opens once the servers are known', async ({ opens, needsTexts, ...phone }) => {
  const { bringConfig, bringTexts, relaunch, closeSplash, isLogin } = await start(phone)
  expect(relaunch).not.toHaveBeenCalled()
  expect(closeSplash).not.toHaveBeenCalled()
  expect(isLogin()).toBe(false)
  await bringConfig()
  expect(relaunch.mock.calls).toEqual(opens)
  // Holds for the row without a token as well, since the fake server registers a visitor.
  expect(isLogin()).toBe(true)
  expect(closeSplash).toHaveBeenCalledTimes(needsTexts ? 0 : 1)
  await bringTexts()
  expect(closeSplash).toHaveBeenCalledOnce()
})

it.each<Phone & { opens: unknown[] }>([
  { opens: AGREEMENT },
  { agreed: 'isAgreement', opens: LOGIN },
  { agreed: 'isAgreementFirst', opens: LOGIN },
])(
  'an installation that asks for the agreement opens $opens at once, with $agreed stored',
  async ({ agreed, opens }) => {
    // Source 6 is the one that asks for the agreement, so a screen opens before the configuration
    // is there.
    const { bringConfig, relaunch } = await start({ source: 6, agreed })
    expect(relaunch.mock.calls).toEqual([opens])
    await bringConfig()
    // The configuration must not let the user in a second time.
    expect(relaunch).toHaveBeenCalledOnce()
  },
)

it('shows the app after ten seconds without servers', async () => {
  const { closeSplash } = await start({})
  // Neither answer ever comes, so only the limit of 10,000 ms can close the splash.
  await vi.advanceTimersByTimeAsync(9_999)
  expect(closeSplash).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(closeSplash).toHaveBeenCalledOnce()
})
