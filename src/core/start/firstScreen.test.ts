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
  vi.resetModules()
  const { openFirstScreen } = await import('./firstScreen')
  const { isLogin } = await import('@/core/user/userAuth')
  const { closeSplash, isSplashShown } = vi.mocked(await import('@/kit/app'))
  const { writeStorage } = await import('@/kit/io/storage')
  const { relaunch, stack, topRoute } = vi.mocked(await import('@/kit/pages'))
  const { fakeServer, pending } = await import('@/testing/fakeServer')

  const config = pending<object>()
  fakeServer({ userVisitorReg: { uid: 'v', token: 'visitor-0' } }, { [settings.configUrl]: config.answer })
  isSplashShown.mockReturnValue(true)
  relaunch.mockResolvedValue()
  stack.mockReturnValue([])
  topRoute.mockReturnValue(page)
  if (token) writeStorage('userInfo', { currUsr: 'a', users: [{ uid: 'a', token }] })
  if (agreed) writeStorage(agreed, true)
  vi.useFakeTimers()
  void openFirstScreen(source)
  await vi.advanceTimersByTimeAsync(0)

  async function bringConfig() {
    config.resolve({ url_api: 'http://api' })
    await vi.advanceTimersByTimeAsync(0)
  }
  return { bringConfig, relaunch, closeSplash, isLogin }
}

beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
})

it.each<Phone & { opens: unknown[] }>([
  { opens: [LOGIN] },
  { token: 'token-1', opens: [LOGIN] },
  { token: 'token-3', opens: [LOGIN] },
  { token: 'token-2', opens: [] },
  { token: 'visitor-0', page: 'pages/index/news/news', opens: [] },
])('$token $page opens $opens once the servers are known', async ({ opens, ...phone }) => {
  const { bringConfig, relaunch, closeSplash, isLogin } = await start(phone)
  expect(relaunch).not.toHaveBeenCalled()
  expect(closeSplash).not.toHaveBeenCalled()
  expect(isLogin()).toBe(false)
  await bringConfig()
  expect(relaunch.mock.calls).toEqual(opens)
  expect(closeSplash).toHaveBeenCalledOnce()
  expect(isLogin()).toBe(true)
})

it.each<Phone & { opens: unknown[] }>([
  { opens: AGREEMENT },
  { agreed: 'isAgreement', opens: LOGIN },
  { agreed: 'isAgreementFirst', opens: LOGIN },
])(
  'an installation that asks for the agreement opens $opens at once, with $agreed stored',
  async ({ agreed, opens }) => {
    const { bringConfig, relaunch } = await start({ source: 6, agreed })
    expect(relaunch.mock.calls).toEqual([opens])
    await bringConfig()
    expect(relaunch).toHaveBeenCalledOnce()
  },
)

it('shows the app after ten seconds without servers', async () => {
  const { closeSplash } = await start({})
  await vi.advanceTimersByTimeAsync(9_999)
  expect(closeSplash).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(closeSplash).toHaveBeenCalledOnce()
})
