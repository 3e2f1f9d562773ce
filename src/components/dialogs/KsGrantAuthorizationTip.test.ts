import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, sendEvent } from '@/core/app/customEvent'
import { wxAuthorizeBindPhone, wxLoginOfficial } from '@/core/user/loginMgr'
import { USER_AUTH, userInfo } from '@/core/user/userConfig'
import { isModalOpen, toast } from '@/kit/overlays'
import { push, topRoute } from '@/kit/pages'
import { askWeChatProfile } from '@/kit/phone/wechat'
import { showOnPage } from '@/testing/onPage'
import KsGrantAuthorizationTip from './KsGrantAuthorizationTip.vue'

vi.mock('@/core/user/loginMgr', () => ({ wxLoginOfficial: vi.fn(), wxAuthorizeBindPhone: vi.fn() }))
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn(), topRoute: vi.fn() }))
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), toast: vi.fn() }))
vi.mock('@/kit/phone/wechat', () => ({
  getWeChatCode: async () => 'code',
  askWeChatProfile: vi.fn(async () => ({ userInfo: {}, encryptedData: 'profile', iv: 'iv' })),
  askWeChatPhone: async () => ({ encryptedData: 'phone', iv: 'iv' }),
}))

const signIn = (level: number) => userInfo.commit('onLogin', { uid: 'me', token: `abcdef-${level}` })

/** Answers as the login manager does: the events come first. */
const login =
  (level: number, isNew = false) =>
  async () => {
    signIn(level)
    if (isNew) sendEvent(eEventType.WX_NEW_USER_LOGIN)
    sendEvent(eEventType.LOGIN_SUCCESS)
    return { data: { retcode: 0, body: {} } } as never
  }

const settle = () => vi.advanceTimersByTimeAsync(0)
const LOGIN_STEP = 'login_permit1'
const PHONE_STEP = 'login_permit2'
let page: ReturnType<typeof showOnPage>

async function ask(level?: number) {
  sendEvent(eEventType.SHOW_GRANT_AUTHORIZATION_TIP, level)
  await settle()
}

async function tap(button: string) {
  page.tap(button)
  await settle()
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(topRoute).mockReturnValue('pages/my/my')
  page?.close()
  signIn(USER_AUTH.VISTOR)
  page = showOnPage(KsGrantAuthorizationTip)
})

it('leads a visitor from the WeChat login to the phone number, and closes when the page has what it needs', async () => {
  vi.mocked(wxLoginOfficial).mockImplementation(login(USER_AUTH.REGISTED))
  vi.mocked(wxAuthorizeBindPhone).mockImplementation(login(USER_AUTH.AUTH_PHONE))
  await ask(USER_AUTH.AUTH_PHONE)
  await tap(LOGIN_STEP)
  expect(wxLoginOfficial).toHaveBeenCalledWith('code', { userInfo: {}, encryptedData: 'profile', iv: 'iv' })
  await tap(PHONE_STEP)
  expect(wxAuthorizeBindPhone).toHaveBeenCalledWith('code', { encryptedData: 'phone', iv: 'iv' })
  expect(page.dialog()).toBe('')
  expect(vi.mocked(toast).mock.calls).toEqual([[{ title: '登录成功' }], [{ title: '绑定成功' }]])
  expect(push).not.toHaveBeenCalled()
})

it.each([
  ['pages/my/my', ['/packageTools/children_files/edit_file?is_new=1&back_step=1']],
  ['mall-sub-pack/mall-product-order', []],
])('takes a new user on "%s" to %j', async (route, opened) => {
  vi.mocked(topRoute).mockReturnValue(route)
  vi.mocked(wxLoginOfficial).mockImplementation(login(USER_AUTH.REGISTED, true))
  await ask(USER_AUTH.REGISTED)
  await tap(LOGIN_STEP)
  expect(page.dialog()).toBe('')
  expect(vi.mocked(push).mock.calls.flat()).toEqual(opened)
})

it('can be tried again after a refusal or a failure', async () => {
  vi.mocked(askWeChatProfile).mockResolvedValueOnce({})
  vi.mocked(wxLoginOfficial).mockRejectedValueOnce(new Error('offline'))
  vi.mocked(wxLoginOfficial).mockResolvedValueOnce({ data: { retcode: 1 } } as never)
  await ask()
  await tap(LOGIN_STEP)
  expect(wxLoginOfficial).not.toHaveBeenCalled()
  await tap(LOGIN_STEP)
  await tap(LOGIN_STEP)
  expect(wxLoginOfficial).toHaveBeenCalledTimes(2)
  expect(toast).not.toHaveBeenCalled()
})

it('stays away from who has the level, unless any login is asked for', async () => {
  signIn(USER_AUTH.AUTH_PHONE)
  await ask(USER_AUTH.AUTH_PHONE)
  expect(page.dialog()).toBe('')
  await ask()
  expect(page.dialog()).toContain(LOGIN_STEP)
  sendEvent(eEventType.LOGIN_SUCCESS)
  await settle()
  expect(page.dialog()).toBe('')
})

it('asks a registered user before leaving for the login screen', async () => {
  await ask(USER_AUTH.AUTH_PHONE)
  await tap('login_alt')
  expect(push).toHaveBeenCalledExactlyOnceWith('/pages/login/login?noThird=1')
  signIn(USER_AUTH.REGISTED)
  await ask(USER_AUTH.AUTH_PHONE)
  await tap('login_alt')
  expect(isModalOpen()).toBe(true)
  expect(push).toHaveBeenCalledOnce()
})
