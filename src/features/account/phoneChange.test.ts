/*
 * Walks through the change of a phone number, from typing it over the code to the new token,
 * against a fake server and a fake clock. open() creates the composable inside an effect scope and
 * adds two helpers, one to type a number and one to read off the requests made so far. The scope
 * is renewed before each test and stopped after it, so effects of one form don't run on into the
 * next.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { command } from '@/core/server/command'
import type { ServerReply } from '@/core/server/serverReply'
import { userInfo } from '@/core/user/userConfig'
import { writeStorage } from '@/kit/io/storage'
import { type ModalOptions, showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { usePhoneChange } from './phoneChange'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
// Texts answer with their own id, so the expected errors can be written as ids.
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id }))

const OLD = '13900000001'
const NEW = '13900000002'

/**
 * Nothing runs in this first scope; it gives the variable its type until beforeEach replaces it.
 */
let scope = effectScope()
beforeEach(() => {
  // With the clock at 0, a stored time can be written as a plain offset from now.
  vi.useFakeTimers({ now: 0 })
  vi.clearAllMocks()
  localStorage.clear()
  scope = effectScope()
})
afterEach(() => scope.stop())

/**
 * A reply that is left out becomes an empty success. usable and owner answer the same command,
 * told apart by is_certify: 0 gets usable, 1 gets owner.
 */
interface Replies {
  usable?: ServerReply
  owner?: ServerReply
  sent?: ServerReply
}

function open({ usable, owner, sent }: Replies = {}, isCertified = true) {
  const ok = { retcode: 0, body: {} }
  const arrived = fakeServer({
    [command.myVerifyPhone]: ({ is_certify }) => (is_certify ? owner : usable) ?? ok,
    [command.sendAuthCode]: () => sent ?? ok,
    [command.modifyPhone]: () => ({ retcode: 0, body: { token: 'renewed-2' } }),
  })
  // run() gives undefined on a stopped scope, but beforeEach has just made a new one, hence the
  // assertion.
  const change = scope.run(() => usePhoneChange(OLD, isCertified))!
  return {
    ...change,
    // Returns the promise of the check, so a test can wait until the error is settled.
    type: (phone: string) => {
      change.form.phone = phone
      return change.checkPhone()
    },
    /** What the server was asked, in short */
    asked: () =>
      arrived.splice(0).map(([path, , data]) => ('is_certify' in data ? `is_certify ${data.is_certify}` : path)),
  }
}

// An unfinished number blocks the code without an error text. A wrong start, the present number
// and one the server refuses each have their own.
it.each([
  ['139000000', {}, ''],
  ['23900000002', {}, 'account_number_change_tip4'],
  [OLD, {}, 'account_number_change_tip3'],
  [NEW, { usable: { retcode: 10011 } }, 'account_number_change_tip5'],
])('gives no code for %s', async (phone, replies, error) => {
  const { type, form, canSendCode, sendCode, asked } = open(replies)
  await type(phone)
  expect([form.phoneError, canSendCode.value]).toEqual([error, false])
  // Reading empties the record, so the requests of the typing don't count below.
  asked()
  // Called although canSendCode is false: the function itself has to refuse, whatever a button
  // does.
  await sendCode()
  expect(asked()).toEqual([])
})

describe('the code for a certified account', () => {
  it('needs one search for the holder of a number, also when that was the last of the day', async () => {
    // A count of 0 along with retcode 0 is still a success, so it must not lock the form.
    const { type, sendCode, canSendCode, seconds, asked } = open({
      owner: { retcode: 0, body: { verify_result_count: 0 } },
    })
    await type(NEW)
    await sendCode()
    // Typing asks with is_certify 0. The search with 1 waits until a code is wanted, and comes
    // before the code is sent.
    expect(asked()).toEqual(['is_certify 0', 'is_certify 1', command.sendAuthCode])
    expect(seconds.value).toBe(60)
    // One second more than the countdown of 60. The async variant also lets promises settle
    // between the timers.
    await vi.advanceTimersByTimeAsync(61_000)
    expect(canSendCode.value).toBe(true)
    await sendCode()
    // The holder was confirmed the first time, so the second code goes out without another search.
    expect(asked()).toEqual([command.sendAuthCode])
  })

  it("isn't sent to a number of somebody else", async () => {
    const { type, sendCode, form, canSendCode, asked } = open({
      owner: { retcode: 11017, body: { verify_result_count: 2 } },
    })
    await type(NEW)
    await sendCode()
    expect(asked()).not.toContain(command.sendAuthCode)
    // The count of 2 from the reply appears in the message, and the number stays blocked.
    expect([form.phoneError, canSendCode.value]).toEqual(['手机号不在您的名下，今天还有2次验证机会', false])
  })

  it('ends for the day after the last failed search', async () => {
    // The same refusal with a count of 0 is told in a modal, which names the holder from
    // real_name.
    const { type, sendCode } = open({ owner: { retcode: 11017, body: { verify_result_count: 0, real_name: '林*' } } })
    await type(NEW)
    await sendCode()
    const { content, success } = vi.mocked(showModal).mock.lastCall![0] as ModalOptions
    expect(content).toBe('更换失败 该手机号不在林*的名下。今天号码验证机会已用完，明天再来试试吧')
    // The mocked modal presses no button, so the test confirms by calling success itself.
    success?.({ confirm: true, cancel: false })
    expect(push).toHaveBeenCalledExactlyOnceWith('/mine/setting')
  })
})

it('waits for as long as a code was asked for elsewhere, and then still sends none without a number', async () => {
  // Stored before open(), as seconds is read right after it. The code was asked for 20 seconds
  // before time 0, which leaves 60 - 20 = 40.
  writeStorage('code_cd', -20_000)
  const { seconds, sendCode, form, asked } = open({}, false)
  expect(seconds.value).toBe(40)
  await vi.advanceTimersByTimeAsync(41_000)
  await sendCode()
  // No number was typed, so the end of the wait alone doesn't let a code out.
  expect([asked(), form.phoneError]).toEqual([[], 'account_number_change_tip4'])
})

it('changes the number once both fields are filled in, and keeps the new token', async () => {
  // A former token, so that the last check can tell that it was replaced.
  userInfo.commit('onLogin', { uid: '1', token: 'former-2' })
  const { type, submit, form, asked } = open({}, false)
  await type(NEW)
  asked()
  // Three digits are refused without a request; the four below go through.
  form.code = '123'
  expect(await submit()).toBe(false)
  expect([asked(), form.codeError]).toEqual([[], 'code_invalid_re_input'])
  form.code = '1234'
  expect(await submit()).toBe(true)
  expect(userInfo.getToken).toBe('renewed-2')
})
