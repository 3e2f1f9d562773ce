/*
 * Mounts the code button on a page with a mocked server and a fake clock, and follows one tap
 * through number check, agreement, request and rest. The rest outlives a component: it is kept in
 * storage under `code_cd`, so a button mounted later counts down too. That is why storage is
 * emptied before each test, or the rest of one would silence the button of the next.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { sendRequest } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'
import { removeStorage, writeStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { showOnPage } from '@/testing/onPage'
import VerifyCode from './VerifyCode.vue'

vi.mock('@/core/server/client', () => ({
  command: { sendAuthCode: 'send' },
  sendRequest: vi.fn(),
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))
vi.mock('@/core/server/errorText', () => ({ alertErrorString: vi.fn() }))
vi.mock('@/kit/overlays')

const phone = '13800000001'
const onClick = vi.fn()
const onOpenAgreement = vi.fn()

function place(props = {}) {
  const page = showOnPage(VerifyCode, { phone, onClick, onOpenAgreement, ...props })
  const button = page.find<HTMLButtonElement>('button')!
  return { ...page, label: () => button.textContent?.trim(), press: () => button.click() }
}

/**
 * Queues one reply for the next request only; a further request would get undefined from the bare
 * mock.
 */
const answer = (retcode: number) => vi.mocked(sendRequest).mockResolvedValueOnce({ data: { retcode } } as never)
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  removeStorage('code_cd')
  removeStorage('isAgreement')
})

it('sends a code and rests for a minute, on every screen', async () => {
  answer(0)
  const first = place()
  first.press()
  // The second tap comes before any reply, so the button has to refuse it without waiting for the
  // server.
  first.press()
  // Runs the pending promises without moving the clock, so the label still stands at 60.
  await wait(0)
  expect(sendRequest).toHaveBeenCalledExactlyOnceWith('send', { phone })
  expect(onClick).toHaveBeenCalledExactlyOnceWith(true)
  expect(first.label()).toBe('重新发送(60)')

  await wait(30.4)
  expect(first.label()).toBe('重新发送(31)')
  const second = place()
  // 60 - 30.4 leaves 29.6 seconds, which a fresh button shows as 29.
  expect(second.label()).toBe('重新发送(29)')
  second.press()
  await wait(29.9)
  expect([first.label(), second.label()]).toEqual(['重新发送(1)', '重新发送(1)'])
  // Now 61 seconds have passed since the tap; at 60.3 both labels still read 1.
  await wait(0.7)
  expect([first.label(), second.label()]).toEqual(['获取验证码', '获取验证码'])
  expect(sendRequest).toHaveBeenCalledOnce()
})

it.each([
  ['rests while the screen refuses the number', { checkPhone: false, phone: '1' }, [], []],
  ['tells of a wrong number by a toast', { phone: '138 0000 0001' }, [[{ title: '请输入正确的手机号' }]], []],
  ['tells the screen of a wrong number', { phone: '1', errorProcessType: 2 }, [], [[false]]],
])('%s and sends nothing', async (_, props, toasts, clicks) => {
  place(props).press()
  await wait(0)
  expect(vi.mocked(toast).mock.calls).toEqual(toasts)
  expect(onClick.mock.calls).toEqual(clicks)
  expect(sendRequest).not.toHaveBeenCalled()
  // A fresh button with a good number shows the plain label, so the failed tap has started no
  // rest.
  expect(place().label()).toBe('获取验证码')
})

it('can be used again at once when the server refuses, and tells why', async () => {
  answer(7)
  const { press, label } = place()
  press()
  await wait(0)
  expect(alertErrorString).toHaveBeenCalledWith(7)
  // True tells that the number was good and the request was made, not that the server agreed.
  expect(onClick).toHaveBeenCalledWith(true)
  expect(label()).toBe('获取验证码')
})

it('asks for the agreement first', async () => {
  answer(0)
  const { press } = place({ isShowAreement: true })
  press()
  expect(onOpenAgreement).toHaveBeenCalledOnce()
  expect(sendRequest).not.toHaveBeenCalled()
  // The consent is stored while the button is already mounted, and the next press has to find it.
  writeStorage('isAgreement', true)
  press()
  await nextTick()
  expect(sendRequest).toHaveBeenCalledOnce()
})
