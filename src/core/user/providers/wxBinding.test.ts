/*
 * Runs WeChat's return through onWxLoginCallback with a fake server and mocked page, overlay and
 * host modules. comeBack answers the first command with a chosen return code and yields only what
 * was sent afterwards, so an expected empty list means that no binding was tried. The cases cover
 * the three questions, the agreed binding, the restart at WeChat, the login and the missing
 * session. The session and the mocks are shared, so beforeEach sets them anew.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { registerEvent, WX_H5_BIND_SUCC } from '@/core/base/customEvent'
import { userInfo } from '@/core/session/userInfo'
import { forceWxLogin, loadAddress } from '@/kit/browser/hostPage'
import { ask, showModal } from '@/kit/overlays'
import { isRegistered, relaunch } from '@/kit/pages'
import { fakeServer, rawReply } from '@/testing/fakeServer'
import { onWxLoginCallback } from './wxH5Login'
import { wxUserInfo } from './wxUserInfo'

vi.mock('@/kit/browser/hostPage')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const RETURN = 'http://web/mine/safe/safe'
/**
 * Two nicknames on purpose: extra holds the identity that just came back (小雨), the outer nickname
 * the one already bound (旧名), so a mix-up shows in the question for 10240.
 */
const body = { extra: { nickname: '小雨', icon: 'icon.png' }, name: '林妈妈', nickname: '旧名', id: 'b1' }

/** The commands that were sent after WeChat's code was answered with this return code. */
async function comeBack(retcode: number, { answer = {}, isSilent = false, bindCode = 0, address = RETURN } = {}) {
  const { arrived } = fakeServer({
    thirdEduGhVip: rawReply({ retcode, body: { ...body, ...answer } }),
    thirdWeixinForceBind: rawReply({ retcode: bindCode, body: {} }),
  })
  await onWxLoginCallback(address, 'code', isSilent)
  // The first command is the thirdEduGhVip check itself; slicing it off leaves the binding, if
  // there was one.
  return arrived.slice(1).map(({ name, data }) => [name, data])
}

const messages = () => vi.mocked(showModal).mock.calls.map(([{ content }]) => content)

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(ask).mockResolvedValue(true)
  // Only this page counts as registered; any other path must fall back to the home page.
  vi.mocked(isRegistered).mockImplementation((url) => url === '/mine/safe/safe')
  userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] })
})

const BIND = ['thirdWeixinForceBind', { tmp_id: 'b1' }]

it.each([
  [10239, '检测到微信号小雨已经与Velmora账号林妈妈绑定，要更换绑定为当前账号吗？'],
  [10240, '当前Velmora账号绑定的微信号是旧名，是否更改为小雨？'],
  [10241, '当前Velmora账号还未绑定微信账号，容易错过重要消息，是否与微信号小雨绑定？'],
])('asks before it binds after code %i', async (retcode, question) => {
  const onBound = vi.fn()
  registerEvent(WX_H5_BIND_SUCC, onBound)
  expect(await comeBack(retcode)).toEqual([BIND])
  expect(ask).toHaveBeenCalledWith(question, '确定')
  expect(messages()).toEqual(['绑定成功'])
  expect(onBound).toHaveBeenCalledOnce()
  // The same code with a refusal: the question is asked, but nothing is bound.
  vi.mocked(ask).mockResolvedValue(false)
  expect(await comeBack(retcode)).toEqual([])
})

it('binds without a question when that was agreed, and tells a failure', async () => {
  // Code 10241 is the one that isSilent answers in advance; the binding then fails with 10017,
  // which must appear in the message.
  expect(await comeBack(10241, { isSilent: true, bindCode: 10017 })).toEqual([BIND])
  expect(messages()).toEqual(['绑定失败\n错误代码10017'])
})

it.each([10015, 99])('asks WeChat again after code %i', async (retcode) => {
  await comeBack(retcode)
  expect(forceWxLogin).toHaveBeenCalledWith(RETURN)
})

it('logs a known user in and goes to the page', async () => {
  await comeBack(0, { answer: { uid: 'b', token: 'other-2' } })
  expect([userInfo.getUid, userInfo.getToken]).toEqual(['b', 'other-2'])
  expect(relaunch).toHaveBeenCalledWith('/mine/safe/safe')
  expect(wxUserInfo.getNikeName()).toBe('小雨')
})

it('goes home from an address outside the web build, also when the identity is unknown', async () => {
  await comeBack(0, { answer: { extra: undefined }, address: 'https://other.example/mine/safe/safe' })
  expect(relaunch).toHaveBeenCalledWith('/pages/index/index')
})

it('sends nothing when nobody is signed in', async () => {
  userInfo.commit('restoreLocal', {})
  await comeBack(0)
  expect(messages()).toEqual(['登录状态错误, 请重试'])
  // Plays the tap on the retry button, which has to reload the address the user came back to.
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
  expect(loadAddress).toHaveBeenCalledWith(RETURN)
})
