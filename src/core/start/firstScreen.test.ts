import { beforeEach, expect, it, vi } from 'vitest'
import { getAppConfig } from '@/core/server/config'
import { localLogin } from '@/core/user/loginMgr'
import { closeSplash, isSplashShown } from '@/kit/app'
import { writeStorage } from '@/kit/io/storage'
import { relaunch, topRoute } from '@/kit/pages'
import { openFirstScreen } from './firstScreen'

vi.mock('@/core/server/config')
vi.mock('@/core/user/loginMgr')
vi.mock('@/core/phone/statistics')
vi.mock('@/kit/app')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const LOGIN = '/pages/login/login?noThird=1&firstOpen=1'
const AGREEMENT = '/pages/agreement/agreement?type=2&first=1'

let bringConfig = () => {}

function start({ token = '', source = 0, page = 'pages/index/index', agreed = '' }) {
  vi.mocked(topRoute).mockReturnValue(page)
  writeStorage('userInfo', { currUsr: 'a', users: [{ uid: 'a', token }] })
  if (agreed) writeStorage(agreed, true)
  void openFirstScreen(source)
  return vi.advanceTimersByTimeAsync(0)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  localStorage.clear()
  vi.mocked(isSplashShown).mockReturnValue(true)
  vi.mocked(relaunch).mockResolvedValue()
  vi.mocked(getAppConfig).mockReturnValue(
    new Promise((resolve) => {
      bringConfig = () => resolve({} as Awaited<ReturnType<typeof getAppConfig>>)
    }),
  )
})

it.each([
  { token: '', opens: [LOGIN] },
  { token: 'token-1', opens: [LOGIN] },
  { token: 'token-3', opens: [LOGIN] },
  { token: 'token-2', opens: [] },
  { token: 'visitor-0', page: 'pages/index/news/news', opens: [] },
])('$token $page opens $opens once the servers are known', async ({ opens, ...phone }) => {
  await start(phone)
  expect(relaunch).not.toHaveBeenCalled()
  expect(closeSplash).not.toHaveBeenCalled()
  expect(localLogin).not.toHaveBeenCalled()
  bringConfig()
  await vi.advanceTimersByTimeAsync(0)
  expect(vi.mocked(relaunch).mock.calls.flat()).toEqual(opens)
  expect(closeSplash).toHaveBeenCalledOnce()
  expect(localLogin).toHaveBeenCalledOnce()
})

it.each([
  { agreed: '', opens: AGREEMENT },
  { agreed: 'isAgreement', opens: LOGIN },
  { agreed: 'isAgreementFirst', opens: LOGIN },
])(
  'an installation that asks for the agreement opens $opens at once, with "$agreed" stored',
  async ({ agreed, opens }) => {
    await start({ source: 6, agreed })
    bringConfig()
    await vi.advanceTimersByTimeAsync(0)
    expect(relaunch).toHaveBeenCalledExactlyOnceWith(opens)
  },
)

it('shows the app after ten seconds without servers', async () => {
  await start({})
  await vi.advanceTimersByTimeAsync(9_999)
  expect(closeSplash).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(closeSplash).toHaveBeenCalledOnce()
})
