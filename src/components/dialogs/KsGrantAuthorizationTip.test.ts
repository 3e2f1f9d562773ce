/*
 * Walks through the login dialog, which opens on an event that names the level a page needs.
 * WeChat, the navigation and the server are all faked, so a case sets the server's answers, sends
 * the event, taps through the steps and reads the dialog, the toast and the recorded calls. The
 * page and the server are made anew before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { USER_AUTH } from '@/core/session/userAuth'
import { isModalOpen } from '@/kit/overlays'
import { push, type RouteName, topRoute } from '@/kit/pages'
import { askWeChatProfile } from '@/kit/phone/wechat'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import KsGrantAuthorizationTip from './KsGrantAuthorizationTip.vue'

// The rest of the module stays real; only navigation is recorded, and the route on top is set by
// the test.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn(), topRoute: vi.fn() }))
vi.mock('@/kit/phone/wechat', async (original) => ({
  ...(await original<object>()),
  getWeChatCode: async () => 'code',
  askWeChatProfile: vi.fn(async () => ({ userInfo: {}, encryptedData: 'profile', iv: 'iv' })),
  askWeChatPhone: async () => ({ encryptedData: 'phone', iv: 'iv' }),
}))

/**
 * The two answers of a login differ only in the token, so the level that the user reaches must be
 * read from its ending.
 */
const login = (level: number) => ({ uid: 'me', token: `abcdef-${level}` })

const settle = () => vi.advanceTimersByTimeAsync(0)
const LOGIN_STEP = '微信一键登录'
const PHONE_STEP = '使用微信绑定的手机号'
const OTHER_NUMBER = '用其他手机号登录'
let server: ReturnType<typeof fakeServer>
let page: ReturnType<typeof showOnPage>

/**
 * Without a level the event asks for any login, whatever the user has already.
 */
async function ask(level?: number) {
  sendEvent(eEventType.SHOW_GRANT_AUTHORIZATION_TIP, level)
  await settle()
}

async function tap(button: string) {
  page.tap(button)
  await settle()
}

// Clearing the mocks forgets their calls but not a return value that was set, so the route is set
// back by hand. The old page has to close, or it would answer the next event as well; in the first
// test there is none yet.
beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(topRoute).mockReturnValue('pages/my/my')
  page?.close()
  server = fakeServer()
  actAs(USER_AUTH.VISTOR)
  page = showOnPage(KsGrantAuthorizationTip)
})

it('leads a visitor from the WeChat login to the phone number, and closes when the page has what it needs', async () => {
  // The first answer lifts the visitor to registered, which is still below the level asked for, so
  // the dialog stays open with its second step. The second answer reaches the level and closes it.
  server.answer({ thirdLoginMiniOfficial: login(USER_AUTH.REGISTED), bindPhoneMini: login(USER_AUTH.AUTH_PHONE) })
  await ask(USER_AUTH.AUTH_PHONE)
  await tap(LOGIN_STEP)
  expect(server.sent('thirdLoginMiniOfficial')).toEqual([
    { code: 'code', userInfo: {}, encryptedData: 'profile', iv: 'iv' },
  ])
  expect(toastText()).toBe('登录成功')
  await tap(PHONE_STEP)
  expect(server.sent('bindPhoneMini')).toEqual([{ code: 'code', encryptedData: 'phone', iv: 'iv' }])
  expect(page.dialog()).toBe('')
  expect(toastText()).toBe('绑定成功')
  expect(push).not.toHaveBeenCalled()
})

it.each<[RouteName, unknown[]]>([
  ['pages/my/my', ['/packageTools/children_files/edit_file', { is_new: 1, back_step: 1 }]],
  ['mall-sub-pack/mall-product-order', []],
])('takes a new user on "%s" to %j', async (route, opened) => {
  vi.mocked(topRoute).mockReturnValue(route)
  server.answer({ thirdLoginMiniOfficial: { ...login(USER_AUTH.REGISTED), is_new: 1 } })
  await ask(USER_AUTH.REGISTED)
  await tap(LOGIN_STEP)
  expect(page.dialog()).toBe('')
  // `flat` joins the arguments of all calls: one call gives its path and query, none gives an
  // empty list.
  expect(vi.mocked(push).mock.calls.flat()).toEqual(opened)
})

it('can be tried again after a refusal or a failure', async () => {
  // The first tap gets an empty profile from WeChat and must send nothing. The second fails
  // offline and the third is refused, so two of three taps reach the server.
  vi.mocked(askWeChatProfile).mockResolvedValueOnce({})
  server.answer({ thirdLoginMiniOfficial: offline })
  await ask()
  await tap(LOGIN_STEP)
  expect(server.arrived).toEqual([])
  await tap(LOGIN_STEP)
  server.answer({ thirdLoginMiniOfficial: refusal(1) })
  await tap(LOGIN_STEP)
  expect(server.arrived).toHaveLength(2)
  expect(toastText()).toBe('操作失败，请重试')
})

it('stays closed for a user who has the level, unless any login is asked for', async () => {
  actAs(USER_AUTH.AUTH_PHONE)
  await ask(USER_AUTH.AUTH_PHONE)
  expect(page.dialog()).toBe('')
  await ask()
  expect(page.dialog()).toContain(LOGIN_STEP)
  // A login that succeeds elsewhere closes the dialog too.
  sendEvent(eEventType.LOGIN_SUCCESS)
  await settle()
  expect(page.dialog()).toBe('')
})

it('asks a registered user before leaving for the login screen', async () => {
  await ask(USER_AUTH.AUTH_PHONE)
  await tap(OTHER_NUMBER)
  expect(push).toHaveBeenCalledExactlyOnceWith('/pages/login/login', { noThird: 1 })
  // The visitor above left at once. A registered user gets a question first, so the count of
  // `push` stays at one.
  actAs(USER_AUTH.REGISTED)
  await ask(USER_AUTH.AUTH_PHONE)
  await tap(OTHER_NUMBER)
  expect(isModalOpen()).toBe(true)
  expect(push).toHaveBeenCalledOnce()
})
