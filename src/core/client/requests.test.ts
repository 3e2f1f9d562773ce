/*
 * Pins down what the request functions answer, what the user is told and in which order commands
 * leave, against a fake server that records what arrives. Reads, changes, reports and the user's
 * own actions share one queue but differ in time limit, in their place in it and in how a refusal
 * is told, so several tests put different kinds in line and compare the arrivals. The pages are
 * mocked, so opening the login shows only as a call of push.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { sendChanges } from '@/core/server/line'
import { NoAnswer } from '@/core/server/noAnswer'
import { onInvalidToken } from '@/core/server/requestQueue'
import { USER_AUTH } from '@/core/session/userAuth'
import { push, topRoute } from '@/kit/pages'
import { fakeServer, offline, pending, rawReply, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { MISSING } from './missing'
import {
  errorCode,
  requestBody,
  requestRecord,
  requestReply,
  sendChange,
  sendReport,
  sendRequest,
  submit,
} from './requests'

vi.mock('@/kit/pages')

const NETWORK_TOAST = '网络请求失败,请切换网络重试!'
const tag = { type: 1, id: '110108' }
const like = { type: 1, id: 't1', operateType: 1 } as const

beforeEach(() => {
  // This also drops what a test made a mock return, such as the route of the login page, which
  // would otherwise change how later refusals are told.
  vi.resetAllMocks()
  actAs()
  onInvalidToken(async () => {})
})

it('answers the body of a success, and says nothing', async () => {
  const server = fakeServer({
    // The type is taken from the request, so the comparison below also shows that the data reached
    // the server.
    getMyAreaTags: ({ type }) => ({ list: [{ ...tag, type }] }),
    likeOperate: { cur_state: 1 },
  })
  const body = { list: [tag] }
  expect(await requestReply('getMyAreaTags', { type: 1 })).toEqual({ retcode: 0, body })
  expect(await requestBody('getMyAreaTags', { type: 1 })).toEqual(body)
  expect(await submit('likeOperate', like, '不该出现')).toEqual({ cur_state: 1 })
  expect(await sendChange('likeOperate', like)).toEqual({ cur_state: 1 })
  expect(server.arrived[0]).toEqual({ name: 'getMyAreaTags', token: 'token-2', data: { type: 1 } })
  expect(toastText()).toBe('')
})

// The type check has to refuse both, and neither ever runs.
void [
  // @ts-expect-error A read could hold up all screens for a minute.
  () => submit('getMyAreaTags', { type: 1 }),
  // @ts-expect-error What the user did would be told as failed after 15 s, and be done all the same.
  () => requestBody('setMyAreaTag', tag),
]

// In each case either the code is absent or a success lacks its body, so no caller could tell what
// the server did.
it.each([
  ['no network', offline],
  ['the login page of a hotel', rawReply('<html>')],
  ['JSON without a code', rawReply({ error: 1 })],
  ['null', rawReply(null)],
  ['a success without a body', rawReply({ retcode: 0 })],
  ['a success whose body is null', rawReply({ retcode: 0, body: null })],
])('takes %s for no answer, and tells the user', async (_, setMyAreaTag) => {
  fakeServer({ setMyAreaTag })
  // sendRequest passes the failure on, while submit catches it and answers nothing. The screen's
  // own message is meant for refusals, so only the network toast may appear.
  await expect(sendRequest('setMyAreaTag', tag)).rejects.toBeInstanceOf(NoAnswer)
  expect(await submit('setMyAreaTag', tag, '不该出现')).toBeUndefined()
  expect(toastText()).toBe(NETWORK_TOAST)
})

it('answers nothing to a read or a change that finds no network, which no caller has to catch', async () => {
  fakeServer({ getMyAreaTags: offline, setMyAreaTag: offline })
  expect(await requestBody('getMyAreaTags', { type: 1 })).toBeUndefined()
  expect(await sendChange('setMyAreaTag', tag)).toBeUndefined()
  expect(toastText()).toBe(NETWORK_TOAST)
})

it.each([
  ['a body', requestBody],
  ['a record', requestRecord],
])('reads nothing from a refusal, even one with a body, and tells so: %s', async (_, read) => {
  // The refusal carries a list that looks usable, so the readers have to go by the code. This code
  // has no text in the toast tables, which is why tellUnread adds the general one.
  fakeServer({ getMyAreaTags: refusal(errorCode.ERR_MSG_PARAM, { list: [] }) })
  expect(await read('getMyAreaTags', { type: 0 })).toBeUndefined()
  expect(toastText()).toBe('加载失败，请重试')
})

it.each([
  ['a read', 15, () => requestBody('getMyAreaTags', { type: 1 })],
  ['a change', 15, () => sendChange('likeOperate', like)],
  ['what the user does', 60, () => submit('likeOperate', like)],
])('gives up %s after %i s, and goes on with what waits behind it', async (_, seconds, ask) => {
  vi.useFakeTimers()
  // This promise never settles, so nothing but the time limit can end the command.
  const hangs = () => new Promise<never>(() => {})
  const server = fakeServer({ getMyAreaTags: hangs, likeOperate: hangs, setMyAreaTag: {} })
  const unanswered = ask()
  void submit('setMyAreaTag', tag)
  // For a read this stops at 14,999 ms, where the command behind must still be held back. The next
  // millisecond reaches the limit: the first call answers nothing and the second leaves. The 60 s
  // of submit are the queue's own limit, as it passes none.
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1)
  expect(server.sent('setMyAreaTag')).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(await unanswered).toBeUndefined()
  expect(server.sent('setMyAreaTag')).toEqual([tag])
  vi.useRealTimers()
})

it('a report goes after what pages read and before what the user does, and never as that of another user', async () => {
  const server = fakeServer({ getMyAreaTags: { list: [] }, setMyAreaTag: {}, likeOperate: {}, heartBeat: {} })
  void requestBody('heartBeat', {}, { canWait: true })
  sendReport('setMyAreaTag', tag)
  void requestBody('getMyAreaTags', { type: 1 })
  await submit('likeOperate', like)
  // The heartbeat was asked for first, but it may wait and is a mere read, so it hasn't left when
  // the like is answered. The report may wait too, yet it goes ahead of the like because changes
  // keep their order.
  expect(server.arrived.map(({ name }) => name)).toEqual(['getMyAreaTags', 'setMyAreaTag', 'likeOperate'])

  sendReport('setMyAreaTag', tag)
  // The report took its sender when it was made. With another user signed in before it could
  // leave, it is dropped, and the count below stays at the one from the first half.
  actAs(USER_AUTH.REGISTED, 'another')
  await submit('likeOperate', like)
  expect(server.sent('setMyAreaTag')).toHaveLength(1)
})

it('a report that can be overtaken lets the user go first; it leaves with her at the latest, and only as hers', async () => {
  // The like stays unanswered until the test resolves it, which keeps the queue busy while the
  // report is watched.
  const answer = pending<object>()
  const server = fakeServer({ setMyAreaTag: {}, likeOperate: answer.answer })
  const arrived = () => server.arrived.map(({ name }) => name)
  const report = () => sendReport('setMyAreaTag', tag, { canBeOvertaken: true })
  report()
  const liked = submit('likeOperate', like)
  // The report was made first, but only the like has left.
  await vi.waitFor(() => expect(arrived()).toEqual(['likeOperate']))
  // This sends the waiting report at once, although the like still has no answer.
  sendChanges()
  await vi.waitFor(() => expect(arrived()).toEqual(['likeOperate', 'setMyAreaTag']))

  report()
  actAs(USER_AUTH.REGISTED, 'another')
  // Here the user changes before the changes are sent, so the second report must not go out under
  // the new user. The like after it gives a wrongly kept report time to arrive before the count.
  sendChanges()
  answer.resolve({})
  await liked
  await submit('likeOperate', like)
  expect(server.sent('setMyAreaTag')).toHaveLength(1)
})

it.each([
  ['there', { list: [tag] }, { list: [tag] }],
  ['gone', refusal(errorCode.ERR_TARGET_DELETED), MISSING],
  ['gone for this caller', refusal(errorCode.ERR_NOT_MY_THING), MISSING],
  ['refused for another reason', refusal(errorCode.ERR_MSG_PARAM), undefined],
  ['out of reach', offline, undefined],
])('takes a record for missing only when the server says that it is gone: %s', async (_, getMyAreaTags, result) => {
  fakeServer({ getMyAreaTags })
  // Only ERR_NOT_MY_THING has to be named by the caller; ERR_TARGET_DELETED counts as gone for
  // every record. Other failures answer undefined, as trying again may help there.
  const alsoGone = [errorCode.ERR_NOT_MY_THING]
  expect(await requestRecord('getMyAreaTags', { type: 1 }, { alsoGone })).toEqual(result)
})

describe('a refusal of what the user sent', () => {
  const OWN = '内容不合适'

  // The screen's own message wins only where the fault lies in what was sent; a lost session, a
  // banned account or too low a level is told in other words. The pattern for the length limit
  // refuses a 0, the value that the limit has until tellRefusal has loaded the parameter.
  it.each([
    [errorCode.ERR_FORBID_WORDS, OWN, OWN],
    [errorCode.ERR_FORBID_WORDS, undefined, '操作失败，请重试'],
    [errorCode.ERR_CART_ITEM_COUNT_LIMIT, undefined, '该商品已达到购买上限'],
    [errorCode.ERR_THREAD_CONTENT_LEN_LIMIT, undefined, expect.stringMatching(/^主题帖内容最多[1-9]\d*个字$/)],
    [errorCode.ERR_MSG_INVALID_USER, OWN, '登录已失效，请重新登录'],
    [errorCode.ERR_USER_TOKEN_EXPIRED, OWN, '登录已失效，请重新登录'],
    [errorCode.ERR_USER_FORBID, OWN, expect.stringContaining('禁言')],
    [errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW, OWN, '操作失败，请重试'],
  ])('with code %i and the own message %s gets a message', async (code, own, message) => {
    fakeServer({ setMyAreaTag: refusal(code) })
    expect(await submit('setMyAreaTag', tag, own)).toBeUndefined()
    expect(toastText()).toEqual(message)
    // The default user already has the level that the login would give, so nobody is led there,
    // not even by ERR_MSG_USER_AUTH_LEVEL_LOW.
    expect(push).not.toHaveBeenCalled()
  })

  it('leads to the login when it needs a higher level, and does not blame what was sent', async () => {
    actAs(USER_AUTH.VISTOR)
    fakeServer({ setMyAreaTag: refusal(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) })
    await submit('setMyAreaTag', tag, OWN)
    expect(vi.mocked(push).mock.lastCall?.[0]).toContain('/pages/login/login')
    // The login page is the answer to this refusal, so neither the own message nor the general one
    // may cover it.
    expect(toastText()).toBe('')
  })

  it('gets a message when it needs a higher level and the login is showing already', async () => {
    actAs(USER_AUTH.VISTOR)
    // With the login on top, opening it again would change nothing, so the user gets the general
    // message instead.
    vi.mocked(topRoute).mockReturnValue('pages/login/login')
    fakeServer({ setMyAreaTag: refusal(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) })
    await submit('setMyAreaTag', tag)
    expect(toastText()).toBe('操作失败，请重试')
  })
})

it('sends no command before the stored user is back, and then with that token', async () => {
  const server = fakeServer({ setMyAreaTag: {} })
  // Fresh modules start without a restored user. They have to be imported after this line, since
  // the imports at the top belong to the copy whose user is already there.
  vi.resetModules()
  const client = await import('./requests')
  const config = await import('@/core/server/config')
  const { userInfo, markUserRestored } = await import('@/core/session/userInfo')
  vi.useFakeTimers()
  config.setAppSource(0)

  const sending = client.submit('setMyAreaTag', tag)
  // A whole second passes and the command is still held back, not sent without a token.
  await vi.advanceTimersByTimeAsync(1000)
  expect(server.arrived).toEqual([])

  userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'stored-2' }] })
  // The stored user is committed first, because this call releases the waiting command, which then
  // takes its token from the store.
  markUserRestored()
  await sending
  expect(server.arrived.map(({ token }) => token)).toEqual(['stored-2'])
  vi.useRealTimers()
})
