/*
 * Follows refused commands to what the user sees: a message, silence, a step back or the login
 * screen. Overlays and pages are mocked, so messages and moves are read from the calls. Expected
 * texts come from the demo tables rather than being copied.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { toast } from '@/kit/overlays'
import { back, relaunch, stack, topRoute } from '@/kit/pages'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { parameters } from '../../../demo/core/tables/parameters.ts'
import { texts } from '../../../demo/core/tables/texts.ts'
import { alertErrorString, getErrorString } from './errorText'
import { requestReply } from './requests'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

/**
 * What the server must answer for a new visitor to be registered after an account is left.
 */
const newVisitor: Answers = { userVisitorReg: { uid: 'v', token: 'visitor-0' }, cmdOpenAppFirst: {} }

const titles = () => vi.mocked(toast).mock.calls.map(([{ title }]) => title)
const send = () => requestReply('getAreaData', {})

// Mocks keep their return values when cleared, and some tests change the route, so it is set anew
// each time. Fake timers let the tests run through the delays.
beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  localStorage.clear()
  vi.mocked(stack).mockReturnValue([])
  vi.mocked(topRoute).mockReturnValue('community/diary-detail/diary-detail')
  actAs()
})

it.each([
  [3, []],
  [10002, ['验证码不正确，请重新输入']],
  [10007, ['用户不存在，请先注册']],
  [10050, [texts.goods_down]],
  [10223, []],
])('a command that answers %s shows %j', async (retcode, shown) => {
  fakeServer({ ...newVisitor, getAreaData: refusal(retcode) })
  await send()
  await vi.runAllTimersAsync()
  expect(titles()).toEqual(shown)
})

it('shows nothing when the caller tells the user itself', async () => {
  fakeServer({ getAreaData: refusal(10002) })
  await requestReply('getAreaData', {}, { showError: false })
  expect(toast).not.toHaveBeenCalled()
})

// The step back comes 500 ms after the refusal: not at 499, but one later. The second time the
// route has changed before the delay ends, so the count stays at one.
it('leaves the page of a deleted diary book, unless the user was faster', async () => {
  fakeServer({ getAreaData: refusal(10113) })
  await send()
  await vi.advanceTimersByTimeAsync(499)
  expect(back).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(back).toHaveBeenCalledTimes(1)

  await send()
  vi.mocked(topRoute).mockReturnValue('pages/my/my')
  await vi.runAllTimersAsync()
  expect(back).toHaveBeenCalledTimes(1)
})

describe('a frozen account', () => {
  const answers: Answers = {
    getAreaData: refusal(6),
    updateUserPushNotifyId: refusal(6),
    ...newVisitor,
  }

  // Three refusals arrive, yet what follows happens once: one push id update, one registration,
  // one relaunch, one message.
  it('is left once, however many commands it had sent', async () => {
    const { arrived } = fakeServer(answers)
    await Promise.all([send(), send(), send()])
    await vi.runAllTimersAsync()
    expect(arrived.map(({ name }) => name)).toEqual([
      ...['getAreaData', 'getAreaData', 'getAreaData'],
      'updateUserPushNotifyId',
      'userVisitorReg',
      'cmdOpenAppFirst',
    ])
    expect(userInfo.getUid).toBe('v')
    expect(relaunch).toHaveBeenCalledExactlyOnceWith('/pages/login/login', { isFromRetCode: 1 })
    expect(titles()).toEqual([texts.titles_processing_01])
  })

  // The account is still exchanged for a visitor; only the relaunch is left out, since the login
  // screen is already on top.
  it('keeps the login screen where it is', async () => {
    vi.mocked(topRoute).mockReturnValue('pages/login/login')
    fakeServer(answers)
    await send()
    await vi.runAllTimersAsync()
    expect(userInfo.getUid).toBe('v')
    expect(relaunch).not.toHaveBeenCalled()
  })
})

// The text named by the id is shown after the code's own message, as for 10007, but not twice when
// both are the same, as for 10050. A code without a message and without a text id shows nothing.
it.each([
  [10032, undefined, [`主题帖内容最多${parameters.THREAD_TEXT_MAX_LENGTH}个字`]],
  [10050, 'goods_down', [texts.goods_down]],
  [10007, 'common_deleted', ['没有找到对应的用户', texts.common_deleted]],
  [12345, undefined, []],
] as const)('alertErrorString(%i, %s) shows %j', async (code, textId, shown) => {
  fakeServer()
  await alertErrorString(code, textId)
  expect(titles()).toEqual(shown)
})

it('has no message for a success', () => {
  expect(getErrorString(0)).toBe('')
})
