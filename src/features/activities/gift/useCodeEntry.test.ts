/*
 * Drives the entry of a gift code against a fake server that accepts checks and exchanges unless a
 * test gives other answers. Assigning the text is enough to start a check, so no field has to be
 * rendered. The tests then look at the state, the messages and the requests that were sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { useCodeEntry } from './useCodeEntry'

beforeEach(() => actAs())

function open(answers: Answers) {
  const on = { redeemed: vi.fn(), over: vi.fn() }
  const entry = useCodeEntry(on)
  const type = (text: string) => (entry.code.value = text)
  return { ...fakeServer({ cmdGiftCodeVerify: {}, cmdGiftCodeExchange: {}, ...answers }), ...entry, type, on }
}

test('a code that is too short is neither checked nor sent', async () => {
  const { type, redeem, arrived } = open({})
  // Seven characters, one short of CODE_LENGTH, so typing starts no check and `redeem` stops at
  // the toast.
  type('GIFT001')
  await redeem()
  expect([toastText(), arrived]).toEqual(['兑换码无效，请重新输入', []])
})

test('an edit takes the tick away, and a late check of the former text gives none', async () => {
  const check = pending<object>()
  const { type, state, answer, redeem, sent } = open({})
  type('GIFT0001')
  await vi.waitUntil(() => state.value === 'valid')
  // From here on a check hangs until it is resolved. By then the text has been cut to seven
  // characters, so the good answer for GIFT0002 must not count.
  answer({ cmdGiftCodeVerify: check.answer })
  type('GIFT0002')
  type('GIFT000')
  check.resolve({})
  await vi.waitUntil(() => sent('cmdGiftCodeVerify').length === 2)
  await redeem()
  expect([state.value, sent('cmdGiftCodeExchange')]).toEqual(['unchecked', []])
})

test('after a check that was lost, a double tap checks again and redeems once', async () => {
  const { type, answer, redeem, sent, on } = open({ cmdGiftCodeVerify: offline })
  type('GIFT0001')
  await vi.waitUntil(() => toastText())
  answer({ cmdGiftCodeVerify: {} })
  // The lost check left the state 'unchecked', so the first call asks again before it redeems. The
  // second call starts while the first is waiting and must not send another exchange.
  await Promise.all([redeem(), redeem()])
  expect(sent('cmdGiftCodeExchange')).toEqual([{ code: 'GIFT0001' }])
  expect(on.redeemed).toHaveBeenCalledOnce()
})

// The first two refusals are faults of the code and leave a text at the entry. The last one ends
// the campaign, so it calls `over` and leaves no text.
test.each([
  [errorCode.ERR_CONVERSION_PAST_OUT, '兑换码已过期，请重新输入', 0],
  [errorCode.ERR_CONVERSION_CODE_USED, '兑换码无效，请重新输入', 0],
  [errorCode.ERR_CONVERSION_OVER, '', 1],
])('an exchange that is refused with %i', async (code, message, ends) => {
  const { type, redeem, codeText, on } = open({ cmdGiftCodeExchange: refusal(code) })
  type('GIFT0001')
  await redeem()
  expect(codeText.value).toBe(message)
  expect(on.over).toHaveBeenCalledTimes(ends)
})
