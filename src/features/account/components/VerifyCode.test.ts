/*
 * Checks the button that asks for an SMS code by mounting it on a page, pressing it under fake
 * timers and reading its label, the toasts and the requests that reach a fake server. The pause
 * after a request is kept in storage, so a second button mounted later shows it too. That storage
 * must be emptied between tests.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { removeStorage, writeStorage } from '@/kit/io/storage'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import VerifyCode from './VerifyCode.vue'

const phone = '13800000001'
let server: ReturnType<typeof fakeServer>
const onClick = vi.fn()
const onOpenAgreement = vi.fn()

function place(props = {}) {
  const page = showOnPage(VerifyCode, { phone, onClick, onOpenAgreement, ...props })
  const button = page.find<HTMLButtonElement>('button')!
  return { ...page, label: () => button.textContent?.trim(), press: () => button.click() }
}

const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  server = fakeServer({ sendAuthCode: {} })
  actAs()
  removeStorage('code_cd')
  removeStorage('isAgreement')
})

// With the request at second 0 the first button counts towards 61, so its tick at 30 shows 31. The
// second mounts at 30.4 and starts from 60 - ceil(30.4) = 29. Both show 1 at 60.3 and are free by
// 61.0, after ticks at 61 and 60.4.
it('sends a code and rests for a minute, on every screen', async () => {
  const first = place()
  first.press()
  first.press()
  await wait(0)
  expect(server.sent('sendAuthCode')).toEqual([{ phone }])
  expect(onClick).toHaveBeenCalledExactlyOnceWith(true)
  expect(first.label()).toBe('重新发送(60)')

  await wait(30.4)
  expect(first.label()).toBe('重新发送(31)')
  const second = place()
  expect(second.label()).toBe('重新发送(29)')
  second.press()
  await wait(29.9)
  expect([first.label(), second.label()]).toEqual(['重新发送(1)', '重新发送(1)'])
  await wait(0.7)
  expect([first.label(), second.label()]).toEqual(['获取验证码', '获取验证码'])
  expect(server.arrived).toHaveLength(1)
})

it.each([
  ['rests while the screen refuses the number', { checkPhone: false, phone: '1' }, '', []],
  ['tells of a wrong number by a toast', { phone: '138 0000 0001' }, '请输入正确的手机号', []],
  ['tells the screen of a wrong number', { phone: '1', errorProcessType: 2 }, '', [[false]]],
])('%s and sends nothing', async (_, props, toast, clicks) => {
  place(props).press()
  await wait(0)
  expect(toastText()).toBe(toast)
  expect(onClick.mock.calls).toEqual(clicks)
  expect(server.arrived).toEqual([])
  // A fresh button with a good number is ready, so the refused press started no pause in storage
  // either.
  expect(place().label()).toBe('获取验证码')
})

// The screen hears true although the server refuses: it tells that the number passed, not that a
// code was sent.
it('can be used again at once when the server refuses, and tells why', async () => {
  server.answer({ sendAuthCode: refusal(1) })
  const { press, label } = place()
  press()
  await wait(0)
  expect(toastText()).toBe('操作失败，请重试')
  expect(onClick).toHaveBeenCalledWith(true)
  expect(label()).toBe('获取验证码')
})

it('asks for the agreement first', async () => {
  const { press } = place({ isShowAreement: true })
  press()
  await wait(0)
  expect(onOpenAgreement).toHaveBeenCalledOnce()
  expect(server.arrived).toEqual([])
  // The same mounted button is pressed again, so consent must be read at the press and not at
  // mounting.
  writeStorage('isAgreement', true)
  press()
  await wait(0)
  expect(server.arrived).toHaveLength(1)
})
