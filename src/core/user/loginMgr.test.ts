/*
 * Runs the logins, the start and the logout against a fake server that records each command with
 * its token and data. The tests compare what arrived there with the state of userInfo and with the
 * number of LOGIN_SUCCESS events. User state, storage and share information outlive a single test,
 * so beforeEach sets them back, and time is faked so that delayed reports can be run on demand.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { sendReport } from '@/core/client/requests'
import { registerVisitor } from '@/core/client/signInAndOut'
import { NoAnswer } from '@/core/server/noAnswer'
import { setShareInfo } from '@/core/session/shareInfo'
import { readStoredUsers } from '@/core/session/storedUser'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { getIsNewUser, setIsNewUser, userInfo } from '@/core/session/userInfo'
import { boolean, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { hideToast } from '@/kit/overlays'
import { type StackEntry, stack, topRoute } from '@/kit/pages'
import type { RouteName } from '@/kit/pages/registry'
import { trackEvent } from '@/kit/phone/device'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { toastText } from '@/testing/user'
import * as loginMgr from './loginMgr'

vi.mock('@/kit/pages')
// Spying keeps the real functions of the module and records their calls; trackEvent alone is
// silenced in beforeEach.
vi.mock('@/kit/phone/device', { spy: true })

const onLogin = vi.fn()
// Registered once for the whole file, so the counts of logins hold only because beforeEach clears
// the calls.
registerEvent(eEventType.LOGIN_SUCCESS, onLogin)

const visitor = { uid: 'v', token: 'visitor-0' }
const NO_NETWORK = '网络请求失败,请切换网络重试!'
const member = { uid: 'm', token: 'member-2' }

/** Opens the pages, the top one last. */
function open(...pages: [route: RouteName, options?: Record<string, string>][]) {
  const entries = pages.map(([route, options = {}]): StackEntry => ({ id: 1, route, options, reload() {} }))
  vi.mocked(stack).mockReturnValue(entries)
  vi.mocked(topRoute).mockReturnValue(entries.at(-1)?.route ?? '')
}

beforeEach(() => {
  // With fake timers the pauses of 2 and 10 seconds between the tries of creditDistributor pass at
  // once.
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(trackEvent).mockReturnValue()
  localStorage.clear()
  writeStorage('device_id', 'phone')
  setShareInfo({ info: null, is_used: false, path: null, param: null })
  // Restoring an empty record leaves nobody signed in: the uid then reads '0' and the token
  // 'empty', which tests below expect.
  userInfo.commit('restoreLocal', {})
  hideToast()
  open(['pages/index/index'])
})

describe('the start', () => {
  it('brings the stored user back, without a command', async () => {
    const { arrived } = fakeServer()
    const stored = { currUsr: 'm', users: [member] }
    writeStorage('userInfo', stored)
    // The restored user counts as logged in, so completeLogin runs without new credentials and
    // still announces the login.
    await loginMgr.localLogin()
    expect(userInfo.getToken).toBe('member-2')
    expect(onLogin).toHaveBeenCalledTimes(1)
    expect([arrived, readStoredUsers()]).toEqual([[], stored])
  })

  // Each text is broken JSON or has the wrong shape, down to a token that is a number. It must
  // count as no stored user, so that the start goes on to register a visitor instead of failing.
  it.each([
    '"text"',
    '[1]',
    '{"currUsr":"m","users":{}}',
    '{"currUsr":"m","users":[null]}',
    '{"currUsr":"m","users":[{"uid":"m","token":2}]}',
    '{"currUsr":',
  ])('takes the stored users %s for none', async (stored) => {
    fakeServer({ userVisitorReg: visitor })
    // Written directly to localStorage, since the text has to get in exactly as it is, even when
    // it is cut off.
    localStorage.setItem('userInfo', stored)
    await loginMgr.localLogin()
    expect(userInfo.getUid).toBe('v')
  })

  it('registers a visitor when nobody is stored, and reports the first opening once', async () => {
    const { arrived, sent } = fakeServer({ userVisitorReg: visitor, cmdOpenAppFirst: {}, updateUserPushNotifyId: {} })
    setShareInfo({ info: null, is_used: false, path: 'a', param: '?id=1&url_share_user_id=s1&share=1' })
    await loginMgr.localLogin()
    const data = { device_id: 'phone', source: 0, share_uid: 's1', attribution: 100 }
    // The share_uid 's1' was taken out of the param string. The report of the first opening is not
    // here yet; it arrives when the timers run.
    expect(arrived).toEqual([{ name: 'userVisitorReg', token: 'empty', data }])
    expect(userInfo.getUid).toBe('v')
    expect(onLogin).toHaveBeenCalledTimes(1)
    expect(readStorage('newVisitorLogin', text)).toBe('true')
    await vi.runAllTimersAsync()
    // The logout leads to another visitor being registered, which must not send the report a
    // second time.
    await loginMgr.loginOut()
    await vi.runAllTimersAsync()
    expect(sent('cmdOpenAppFirst')).toHaveLength(1)
  })
})

it('reports the first opening again at the next start when there was no network', async () => {
  fakeServer({
    userVisitorReg: visitor,
    cmdOpenAppFirst: offline,
  })
  await loginMgr.localLogin()
  // All timers run first, so that a mark written late would be noticed too.
  await vi.runAllTimersAsync()
  expect(readStorage('isFirstSet', boolean)).toBeUndefined()
})

describe('the registration of a visitor', () => {
  it('is shared by all who wait for it', async () => {
    const { arrived } = fakeServer({ userVisitorReg: visitor })
    // The second call starts while the first is still waiting, and has to join it instead of
    // sending its own command.
    await Promise.all([registerVisitor(), registerVisitor()])
    expect(arrived).toHaveLength(1)
  })

  it('ends without a user when there is no network', async () => {
    fakeServer({ userVisitorReg: offline })
    await registerVisitor()
    expect(userInfo.getToken).toBe('empty')
    // Without an answer there is no return code, so the event carries the text 'null'.
    const keys = expect.objectContaining({ Ks_Key_Retcode: 'null' })
    expect(trackEvent).toHaveBeenCalledWith('Ks_Event_RegisterFail', keys)
    expect(readStorage('newVisitorLogin', text)).toBe('true')
  })

  it('ends without a user, and tells so, when the answer names none', async () => {
    fakeServer({ userVisitorReg: {} })
    await registerVisitor()
    // A success without uid and token is treated like a missing answer, down to the same toast.
    expect([userInfo.getToken, toastText()]).toEqual(['empty', NO_NETWORK])
    expect(onLogin).not.toHaveBeenCalled()
  })

  it('does not replace a user who signed in meanwhile', async () => {
    fakeServer({
      // The member signs in while the registration is under way, so the visitor in the answer
      // comes too late and must be dropped.
      userVisitorReg: () => {
        userInfo.commit('onLogin', member)
        return visitor
      },
    })
    await registerVisitor()
    expect(userInfo.getUid).toBe('m')
  })

  it('is left to the page that invites new users', async () => {
    open(['pages/operation/invitation-download'])
    const { arrived } = fakeServer()
    await registerVisitor()
    expect(arrived).toEqual([])
  })

  it('tells that a distributor invited the user', async () => {
    open(['mine/distributor/apply/apply'])
    const { sent } = fakeServer({ userVisitorReg: visitor })
    await registerVisitor()
    expect(sent('userVisitorReg')[0]).toMatchObject({ from_distributor_invite: 1 })
  })
})

describe('a login by SMS code', () => {
  const login = { phone: '13800000001', verify_code: '1234' }
  const share = { itemId: 'i1', pageId: 't1', shareUid: 's1' }

  it('credits the distributor whose share won a new user', async () => {
    const { arrived } = fakeServer({ reg: { ...member, is_new: 1 }, cmdMarketShareRegUser: {} })
    setShareInfo({ info: { route: 'Index', type: 1 }, is_used: false, path: 'a', param: null })
    commitTemporaryConfig('distributorShare', share)
    await loginMgr.phoneLogin(login)
    await vi.runAllTimersAsync()
    // The first command is the login itself. The credit goes out after the sign-in and so carries
    // the member's token; its page_type 1 is derived from the page id 't1'.
    expect(arrived[1]).toEqual({
      name: 'cmdMarketShareRegUser',
      token: 'member-2',
      data: { item_id: 'i1', page_id: 't1', page_type: 1, share_uid: 's1' },
    })
    expect(getIsNewUser()).toBe(true)
    expect(getTemporaryConfig('distributorShare')).toBeNull()
    // Searches the whole state, because the share could linger with the visitor or with the
    // member. That is why codeLogin takes it both before and after the sign-in.
    expect(JSON.stringify(userInfo.state)).not.toContain('s1')
    expect(trackEvent).toHaveBeenCalledWith('__register', { userid: 'm' })
    // The report spreads the share's info first and then sets its own type, so the route stays
    // while type 1 becomes '2'.
    expect(trackEvent).toHaveBeenCalledWith('onClikeOperation', { route: 'Index', type: '2' })
  })

  it.each([
    ['the same user', () => {}, 2],
    ['another user', () => loginMgr.updateLogin('other', 'other-2'), 1],
  ])('repeats a lost credit until it is answered, for %s', async (_, meanwhile, tries) => {
    const server = fakeServer({ reg: { ...member, is_new: 1 }, cmdMarketShareRegUser: offline })
    commitTemporaryConfig('distributorShare', share)
    await loginMgr.phoneLogin(login)
    // This ends within the first pause of 2000 ms: one try has failed and the next is not sent
    // yet.
    await vi.advanceTimersByTimeAsync(1000)
    server.answer({ cmdMarketShareRegUser: {} })
    meanwhile()
    await vi.runAllTimersAsync()
    // For the same user the second try is answered, which ends the loop before a third. For
    // another user the loop finds a changed uid after the pause and stops at one.
    expect(server.sent('cmdMarketShareRegUser')).toHaveLength(tries)
  })

  it('credits nobody for a user who was there before', async () => {
    // Earlier tests sign in new users, which sets this flag to true, and beforeEach doesn't call
    // setIsNewUser.
    setIsNewUser(false)
    const { arrived } = fakeServer({ reg: { ...member, is_new: 0 } })
    commitTemporaryConfig('distributorShare', share)
    await loginMgr.phoneLogin(login)
    await vi.runAllTimersAsync()
    // Only the login arrived. The share is taken out all the same, so no later login can credit
    // it.
    expect(arrived).toHaveLength(1)
    expect(getIsNewUser()).toBe(false)
    expect(JSON.stringify(userInfo.state)).not.toContain('s1')
  })

  it('that is refused changes nothing', async () => {
    fakeServer({ reg: refusal(10002) })
    // A refusal is a reply like any other and is returned with its code; the promise rejects only
    // when there is no usable answer.
    const reply = await loginMgr.phoneLogin(login)
    expect(reply.retcode).toBe(10002)
    expect(userInfo.getUid).toBe('0')
    expect(onLogin).not.toHaveBeenCalled()
  })

  // On the product page the options decide: isOnlineEdu '1' gives 2 with a share_uid and 3
  // without, '0' gives 4, and a missing option falls back to 100.
  it.each<[RouteName, Record<string, string>, number]>([
    ['mall-sub-pack/mall-product-detail', { isOnlineEdu: '1', share_uid: 's1' }, 2],
    ['mall-sub-pack/mall-product-detail', { isOnlineEdu: '1' }, 3],
    ['mall-sub-pack/mall-product-detail', { isOnlineEdu: '0' }, 4],
    ['mall-sub-pack/mall-product-detail', {}, 100],
    ['community/video/video-details', {}, 5],
    ['packageTools/study_coach/study_coach', {}, 6],
    ['packageTools/activity/activity', {}, 100],
  ])('names %s with %j as its origin %i', async (route, options, attribution) => {
    // The login page lies on top, so the origin has to come from the page beneath it.
    open([route, options], ['pages/login/login'])
    const { sent } = fakeServer({ reg: member })
    await loginMgr.phoneLogin(login)
    expect(sent('reg')[0]).toMatchObject({ attribution })
  })
})

// The bodies lack both credentials, then the token, then have an empty token, which counts as
// missing even for a new user.
describe.each([{}, { uid: 'm' }, { uid: 'm', token: '', is_new: 1 }])('a success with the body %j', (body) => {
  const proof = { phone: '13800000001', verify_code: '1234' }
  const weChat = { encryptedData: 'data', iv: 'iv' }

  // The one-key login is listed twice because it demands credentials even when it only learns the
  // number. For modifyPhone the uid is that of the current user, so it fails for want of a token.
  it.each([
    ['reg', () => loginMgr.phoneLogin(proof)],
    ['loginByPwd', () => loginMgr.phoneLogin({ phone: proof.phone, password: 'digest' })],
    ['forgetpwd', () => loginMgr.forgetPasswordLogin({ ...proof, new_password: 'digest' })],
    ['userOneClickLogin', () => loginMgr.UmverifyOneKeyLogin('proof')],
    ['userOneClickLogin', () => loginMgr.UmverifyOneKeyLogin('proof', false)],
    ['thirdLoginMiniOfficial', () => loginMgr.wxLoginOfficial('code', weChat)],
    ['bindPhoneMini', () => loginMgr.wxAuthorizeBindPhone('code', weChat)],
    ['modifyPhone', () => loginMgr.bindPhone(proof)],
  ])('of %s is a failure that the user is told of', async (name, logIn) => {
    // This visitor must still be signed in, with the same token, after the failed login.
    userInfo.commit('onLogin', visitor)
    fakeServer({ [name]: body })
    await expect(logIn()).rejects.toThrow(NoAnswer)
    expect([userInfo.getUid, userInfo.getToken, toastText()]).toEqual(['v', 'visitor-0', NO_NETWORK])
    expect(onLogin).not.toHaveBeenCalled()
  })
})

it('prefers the password, and sends no code with it', async () => {
  const { arrived } = fakeServer({ loginByPwd: member })
  const data = { phone: '13800000001', password: 'digest' }
  await loginMgr.phoneLogin({ ...data, verify_code: '1234' })
  expect(arrived).toEqual([{ name: 'loginByPwd', token: 'empty', data }])
  expect(userInfo.getUid).toBe('m')
})

it('binds a phone to the user who is signed in', async () => {
  userInfo.commit('onLogin', { uid: 'm', token: 'member-1' })
  // The answer has no uid, so bindPhone adds the one of the current user.
  fakeServer({ modifyPhone: { token: 'member-2' } })
  await loginMgr.bindPhone({ phone: '13800000001', verify_code: '1234' })
  expect([userInfo.getUid, userInfo.getToken]).toEqual(['m', 'member-2'])
  // Unlike updateLogin, bindPhone announces a login even though the uid stays the same.
  expect(onLogin).toHaveBeenCalledTimes(1)
})

it('announces another user, but not a new token', () => {
  loginMgr.updateLogin('m', 'member-1')
  // The uid matches now, so the token is only committed; the first call met uid '0' and went
  // through completeLogin.
  loginMgr.updateLogin('m', 'member-2')
  expect(userInfo.getToken).toBe('member-2')
  expect(onLogin).toHaveBeenCalledTimes(1)
})

it('logs out with all reports sent and the push messages ended, though the server refuses that', async () => {
  userInfo.commit('onLogin', member)
  const { arrived } = fakeServer({
    cmdLoginFromPage: {},
    updateUserPushNotifyId: refusal(5),
    cmdOpenAppFirst: {},
    userVisitorReg: visitor,
  })
  // Not awaited, so the logout begins right behind it. The report must still arrive under the
  // member's token, not that of the visitor who follows.
  sendReport('cmdLoginFromPage', { from_page: 1 }, { canBeOvertaken: true })
  await loginMgr.loginOut()
  // Nobody is signed in until the timers run and the next visitor is registered.
  expect(userInfo.getUid).toBe('0')
  await vi.runAllTimersAsync()
  expect(arrived).toContainEqual({ name: 'cmdLoginFromPage', token: 'member-2', data: { from_page: 1 } })
  expect(arrived).toContainEqual({ name: 'updateUserPushNotifyId', token: 'member-2', data: { cid: '' } })
  expect(userInfo.getUid).toBe('v')
})
