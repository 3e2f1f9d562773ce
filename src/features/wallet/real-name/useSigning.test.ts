/*
 * Drives `useSigning` against a fake server, from a submitted identity to the confirmed code. Each
 * test starts with `submitIdentity`, which has already asked for a code once, so `server.arrived`
 * begins at 1. Later answers are swapped in with `server.answer`, and the tests read the step, the
 * warning, the toast or the page that is opened.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { replace } from '@/kit/pages'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useSigning } from './useSigning'

vi.mock('@/kit/pages', async (original) => ({ ...(await original()), replace: vi.fn() }))

async function submitIdentity(answers: Answers = {}) {
  // Only the clock and the intervals are faked. Timeouts stay real, so whatever waits for one
  // isn't held up until a test advances the time.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  actAs()
  const server = fakeServer({ cashOutSignContractREZ: { today_remaining_times: 1 }, ...answers })
  const signing = useOnPage(() => useSigning({ name: '林晓', card: '110101199001010016' }))
  await signing.confirmIdentity()
  return { server, ...signing }
}

// The code's life ends at exactly 600,000 ms. A changed name or phone makes it the code of another
// identity, and a card number of 17 characters keeps the user in the form.
test.each([
  [599_999, {}, 'code'],
  [600_000, {}, 'check'],
  [0, { name: '林小' }, 'check'],
  [0, { phone: '13900000000' }, 'check'],
  [0, { card: '11010119900101001' }, 'form'],
  [0, { isAgreed: false }, 'form'],
])('%i ms after a code and with %o, submitting leads to the step "%s"', async (ms, changes, expected) => {
  const { form, step, submit } = await submitIdentity()
  step.value = 'form'
  vi.advanceTimersByTime(ms)
  Object.assign(form, changes)
  submit()
  expect(step.value).toBe(expected)
})

test('another code can be had after a minute each time, while submissions are left', async () => {
  const { server, warning, secondsToResend, resend } = await submitIdentity()
  await resend()
  // The minute has only begun, so `resend` returns before it asks the server.
  expect([secondsToResend.value, server.arrived.length]).toEqual([60, 1])

  server.answer({ cashOutSignContractREZ: { today_remaining_times: 0 } })
  vi.advanceTimersByTime(60_500)
  await resend()
  expect([secondsToResend.value, server.arrived.length]).toEqual([60, 2])

  vi.advanceTimersByTime(61_000)
  await resend()
  // The second answer left 0 submissions, so this try ends in the warning and the count of
  // requests stays at 2.
  expect([warning.value?.content, server.arrived.length]).toEqual(['今日提交认证的次数已经用完，请明天再来吧！', 2])
})

test.each([
  [{ error_code: 'KEYS_ERROR', today_remaining_times: 2 }, undefined, '今日还可再提交2次'],
  [{ error_code: 'AUTH_OVER_TIMES' }, undefined, '次数已经用完'],
  [{ error_code: 'BUSY', error_msg: '系统繁忙' }, 'BUSY', '系统繁忙'],
])('the fault %o is told', async (fault, title, content) => {
  const cashOutSignContractREZ = refusal(errorCode.ERR_CASH_COUT_SIGN_ERROR, fault)
  const { step, warning } = await submitIdentity({ cashOutSignContractREZ })
  expect([step.value, warning.value?.title, warning.value?.content]).toEqual([
    'form',
    title,
    expect.stringContaining(content),
  ])
})

test('a user who has signed before sees her identity', async () => {
  await submitIdentity({ cashOutSignContractREZ: refusal(errorCode.ERR_CASH_OUT_SIGN_ALREADY) })
  expect(replace).toHaveBeenCalledWith('/mine/gold-coin/small-change/real-name')
})

test('a confirmation whose answer was lost counts as signed at the next try', async () => {
  const { sign } = await submitIdentity({ cashOutConfirmContractREZ: refusal(errorCode.ERR_CASH_OUT_SIGN_ALREADY) })
  await sign('123456')
  expect(toastText()).toBe('签约成功')
})

// No answer leaves `step` alone, whereas a refusal is an answer and sets it back to 'form'.
test('the sheet stays without a network, and closes at a wrong code', async () => {
  const { server, step, sign } = await submitIdentity({ cashOutConfirmContractREZ: offline })
  await sign('123456')
  expect(step.value).toBe('code')
  server.answer({ cashOutConfirmContractREZ: refusal(errorCode.ERR_SIGN_CONTRACT_REZ_WRONG_VERIFY_CODE) })
  await sign('123456')
  expect([step.value, toastText()]).toEqual(['form', '验证码错误'])
})
