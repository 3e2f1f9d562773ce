/*
 * Drives the change of a phone number against a scripted server on fake timers, and checks the
 * requests that go out, the errors at the fields and the countdown. A test gets the composable
 * from `open`, types a number, and then sends the code or confirms. Typing has to be awaited
 * first, since a code goes out just for a number that has passed its check. `asked` empties the
 * record as it reads it, so each call tells what was requested since the one before.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { userInfo } from '@/core/session/userInfo'
import { writeStorage } from '@/kit/io/storage'
import { showModal, toast } from '@/kit/overlays'
import { push, stack } from '@/kit/pages'
import { fakeServer, type rawReply, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { usePhoneChange } from './usePhoneChange'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const OLD = '13900000001'
const NEW = '13900000002'

let scope = effectScope()
beforeEach(() => {
  // The clock starts at 0, so a stored time of -20_000 means twenty seconds ago.
  vi.useFakeTimers({ now: 0 })
  vi.clearAllMocks()
  localStorage.clear()
  vi.mocked(stack).mockReturnValue([])
  actAs()
  scope = effectScope()
})
// Stops the computed values and whatever else the composable registered with the scope, so that
// nothing of one test reacts during the next.
afterEach(() => scope.stop())

type Replies = Partial<Record<'usable' | 'owner' | 'sent' | 'changed', ReturnType<typeof rawReply>>>

function open({ usable, owner, sent, changed }: Replies = {}, isCertified = true) {
  const { arrived } = fakeServer({
    // One command answers two questions: with `is_certify` 0 whether the number is usable, with 1
    // whether it belongs to the holder. The default count of 0 comes with an accepted reply, where
    // it must not end the day.
    myVerifyPhone: ({ is_certify }) => (is_certify ? (owner ?? { verify_result_count: 0 }) : (usable ?? {})),
    userVisitorReg: refusal(1),
    sendAuthCode: sent ?? {},
    modifyPhone: changed ?? { token: 'renewed-2' },
  })
  const change = scope.run(() => usePhoneChange(OLD, isCertified))!
  return {
    ...change,
    // Sets the field and runs the check, which doesn't watch the field by itself.
    type: (phone: string) => {
      change.form.phone = phone
      return change.checkPhone()
    },
    /** What the server was asked, in short */
    asked: () =>
      arrived.splice(0).map(({ name, data }) => ('is_certify' in data ? `is_certify ${data.is_certify}` : name)),
  }
}

// The nine digits are too short to be judged, so they get no error while typing; the others are
// long enough and fail one check each.
it.each([
  ['139000000', {}, ''],
  ['23900000002', {}, '请输入正确的手机号'],
  [OLD, {}, '新手机号与当前手机号相同'],
  [NEW, { usable: refusal(10011) }, '该手机号不能使用，请换一个试试'],
])('gives no code for %s', async (phone, replies, error) => {
  const { type, form, canSendCode, sendCode, asked } = open(replies)
  await type(phone)
  expect([form.phoneError, canSendCode.value]).toEqual([error, false])
  // Drops the request of the check itself, so that the last line sees just what `sendCode` asks.
  asked()
  await sendCode()
  expect(asked()).toEqual([])
})

describe('the code for a certified account', () => {
  it('needs one search for the holder of a number, also when that was the last of the day', async () => {
    const { type, sendCode, canSendCode, seconds, asked } = open()
    await type(NEW)
    await sendCode()
    // The first request comes from typing, the other two from `sendCode`. The second code below
    // needs no search, because the number is remembered as the holder's.
    expect(asked()).toEqual(['is_certify 0', 'is_certify 1', 'sendAuthCode'])
    expect(seconds.value).toBe(60)
    await vi.advanceTimersByTimeAsync(61_000)
    expect(canSendCode.value).toBe(true)
    await sendCode()
    expect(asked()).toEqual(['sendAuthCode'])
  })

  it("isn't sent to a number of somebody else", async () => {
    const { type, sendCode, form, canSendCode, asked } = open({
      owner: refusal(11017, { verify_result_count: 2 }),
    })
    await type(NEW)
    await sendCode()
    expect(asked()).not.toContain('sendAuthCode')
    // Besides the error, the refusal takes back the mark that the number is usable, so the button
    // stays off until a number passes the check again.
    expect([form.phoneError, canSendCode.value]).toEqual(['手机号不在您的名下，今天还有2次验证机会', false])
  })

  it('ends for the day after the last failed search', async () => {
    const { type, sendCode } = open({ owner: refusal(11017, { verify_result_count: 0, real_name: '林*' }) })
    await type(NEW)
    await sendCode()
    const { content, success } = vi.mocked(showModal).mock.lastCall![0]
    expect(content).toBe('更换失败 该手机号不在林*的名下。今天号码验证机会已用完，明天再来试试吧')
    // The mocked modal calls nothing by itself, so the test presses its button.
    success?.({ confirm: true, cancel: false })
    expect(push).toHaveBeenCalledExactlyOnceWith('/mine/setting')
  })
})

it('does not blame the number for a lost session', async () => {
  // Both questions meet the same fault: typing leaves the number usable, and `sendCode` then stops
  // at the search for the holder.
  const { type, sendCode, form } = open({ usable: refusal(11003), owner: refusal(11003) })
  await type(NEW)
  await sendCode()
  expect(form.phoneError).toBe('')
  expect(toast).toHaveBeenLastCalledWith({ title: '登录已失效，请重新登录' })
})

// Without certification no holder is searched, so each step fails at its own request and there is
// one toast.
it.each(['sendCode', 'confirm'] as const)('tells of a refusal without a text: %s', async (step) => {
  const change = open({ sent: refusal(1), changed: refusal(1) }, false)
  await change.type(NEW)
  change.form.code = '1234'
  await change[step]()
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '操作失败，请重试' })
})

it('waits for as long as a code was asked for elsewhere, and then still sends none without a number', async () => {
  writeStorage('code_cd', -20_000)
  const { seconds, sendCode, form, asked } = open({}, false)
  // 60 seconds less the 20 that have passed since the stored time.
  expect(seconds.value).toBe(40)
  await vi.advanceTimersByTimeAsync(41_000)
  await sendCode()
  expect([asked(), form.phoneError]).toEqual([[], '请输入正确的手机号'])
})

it('changes the number once both fields are filled in, and keeps the new token', async () => {
  userInfo.commit('onLogin', { uid: '1', token: 'former-2' })
  const { type, confirm, form, asked } = open({}, false)
  await type(NEW)
  // Forgets the check of the number; the short code must then cause no request at all.
  asked()
  form.code = '123'
  expect(await confirm()).toBe(false)
  expect([asked(), form.codeError]).toEqual([[], '验证码不正确，请重新输入'])
  form.code = '1234'
  expect(await confirm()).toBe(true)
  expect(userInfo.getToken).toBe('renewed-2')
})
