/*
 * Sends commands to a fake server and checks what the user notices of a return code: a toast, a
 * step back or the change to a visitor's account. Overlays and pages are mocked, so toasts and
 * navigation are only recorded, and the timers run only as far as a test moves them. The last
 * tests call the message functions directly, without a command.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'
import { back, relaunch, stack, topRoute } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import { fakeServer } from '@/testing/fakeServer'
import { command, sendRequest } from './client'
import { alertErrorString, getErrorString } from './errorText'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/core/app/logger')
vi.mock('@/kit/phone/device', { spy: true })
// A title such as "text of goods_down" shows which text id was looked up. Parameter 2111 answers
// 500, the delay in ms that the diary book test counts on.
vi.mock('@/core/tables/dataMgr', () => ({
  getTextById: async (id: string) => `text of ${id}`,
  getParamValue: async (id: number) => (id === 2111 ? 500 : id),
}))

const titles = () => vi.mocked(toast).mock.calls.map(([{ title }]) => title)

// clearAllMocks forgets the calls but keeps the return values, so a route that one test has set
// must be set back here. So must the user, since the frozen tests end with a visitor.
beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(stack).mockReturnValue([])
  vi.mocked(topRoute).mockReturnValue('community/diary-detail/diary-detail')
  vi.mocked(trackEvent).mockReturnValue()
  userInfo.commit('restoreLocal', { currUsr: 'a', users: [{ uid: 'a', token: 'frozen-2' }] })
})

it.each([
  [0, []],
  [3, []],
  [10002, ['验证码不正确，请重新输入']],
  [10007, ['用户不存在，请先注册']],
  [10050, ['text of goods_down']],
  [10223, []],
  [undefined, []],
])('a command that answers %s shows %j', async (retcode, shown) => {
  fakeServer({ failing: () => ({ retcode: retcode as number }) })
  await sendRequest('failing')
  expect(titles()).toEqual(shown)
})

it('shows nothing when the caller tells the user itself', async () => {
  fakeServer({ failing: () => ({ retcode: 10002 }) })
  await sendRequest('failing', {}, { showError: false })
  expect(toast).not.toHaveBeenCalled()
})

// The step back comes after the 500 ms of parameter 2111: none at 499, one at 500. In the second
// round another page is on top before the time is over, so the count stays at 1.
it('leaves the page of a deleted diary book, unless the user was faster', async () => {
  fakeServer({ failing: () => ({ retcode: 10113 }) })
  await sendRequest('failing')
  await vi.advanceTimersByTimeAsync(499)
  expect(back).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(back).toHaveBeenCalledTimes(1)

  await sendRequest('failing')
  vi.mocked(topRoute).mockReturnValue('pages/my/my')
  await vi.runAllTimersAsync()
  expect(back).toHaveBeenCalledTimes(1)
})

describe('a frozen account', () => {
  const answers = {
    [command.userVisitorReg]: () => ({ retcode: 0, body: { uid: 'v', token: 'visitor-0' } }),
    // Sent while the account is being left, it gets code 6 as well, and that must not start the
    // leaving anew.
    [command.updateUserPushNotifyId]: () => ({ retcode: 6 }),
    frozen: () => ({ retcode: 6 }),
  }

  it('is left once, however many commands it had sent', async () => {
    const arrived = fakeServer(answers)
    await Promise.all(['frozen', 'frozen', 'frozen'].map((path) => sendRequest(path)))
    await vi.runAllTimersAsync()
    expect(arrived.map(([path]) => path)).toEqual([
      ...['frozen', 'frozen', 'frozen'],
      command.updateUserPushNotifyId,
      command.userVisitorReg,
      command.cmdOpenAppFirst,
    ])
    expect(userInfo.getUid).toBe('v')
    expect(vi.mocked(relaunch).mock.calls).toEqual([['/pages/login/login?isFromRetCode=1']])
    expect(titles()).toEqual(['text of titles_processing_01'])
  })

  it('keeps the login screen where it is', async () => {
    vi.mocked(topRoute).mockReturnValue('pages/login/login')
    fakeServer(answers)
    await sendRequest('frozen')
    await vi.runAllTimersAsync()
    expect(userInfo.getUid).toBe('v')
    expect(relaunch).not.toHaveBeenCalled()
  })
})

// For 10007 the message differs from the one after sendRequest, and the text id adds a second
// toast.
it.each([
  [10032, '', ['主题帖内容最多500个字']],
  [10050, 'goods_down', ['text of goods_down']],
  [10007, 'other', ['没有找到对应的用户', 'text of other']],
  [12345, '', []],
])('alertErrorString(%i, "%s") shows %j', async (code, textId, shown) => {
  await alertErrorString(code, textId)
  expect(titles()).toEqual(shown)
})

it('has no message for a success', () => {
  expect(getErrorString(0)).toBe('')
})
