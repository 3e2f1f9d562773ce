/*
 * Follows a cash-out from opening the form to the server's reply, with the real wallet and form
 * logic on a fake server. openBalance sets up a user who may withdraw, openForm also presses the
 * button and types an amount, and each test changes just the answers it is about. Amounts are
 * typed in yuan, while balances and requests are in fen. Refreshes after a cash-out may still be
 * running when confirm returns, so the tests wait for them separately.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { shown } from '@/kit/overlays/shown'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import { ACCOUNT_MISMATCH, type BalanceInfo } from './records'
import { useCashOut } from './useCashOut'
import { useWallet } from './useWallet'

vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

/**
 * By default the contract is signed, cash-outs are left and the fee is 6 %. What a test passes
 * comes last and overrides this.
 */
const info = (more: Partial<BalanceInfo> = {}) => ({
  ...{ is_sign_contract_rez: 1, is_cash_out: 3, today_remaining_times: 3, cashout_service_fee: 600 },
  ...{ last_cash_out_account: 'old@example.com', ask_list: [], anchor: '0', ...more },
})

function openBalance(answers: Answers = {}) {
  actAs()
  const server = fakeServer({
    myInfo: { balance: 6_000_000 },
    baclanceInfo: info(),
    checkIsDistrobitor: {},
    ...answers,
  })
  return useOnPage(() => {
    const wallet = useWallet()
    // Not awaited, so a press of the button right after opening meets a load that is still under
    // way.
    void wallet.load()
    return { server, wallet, ...useCashOut(wallet) }
  })
}

/**
 * The amount is set even if the form stayed shut. The account is not set here: it comes from the
 * last cash-out.
 */
async function openForm(amount: string, answers?: Answers) {
  const screen = openBalance(answers)
  await screen.onWithdraw()
  screen.form.amount = amount
  return screen
}

// Both cases break two conditions, which fixes the order of the checks: first the cash-outs left
// today, then the balance, then the contract. A user without money is therefore not sent to sign
// anything.
test.each([
  [{ is_cash_out: 0 }, 0, '今日提现次数已用尽，无法提现'],
  [{ is_sign_contract_rez: 0 }, 0, '没有余额，无法提现'],
])('with %o and a balance of %i the form stays shut', async (terms, balance, message) => {
  const { form } = await openForm('', { baclanceInfo: info(terms), myInfo: { balance } })
  expect([form.isOpen, toastText(), openedPages()]).toEqual([false, message, []])
})

test('a user who was certified in the old way is told so, then that no submission is left', async () => {
  const terms = info({ is_sign_contract_rez: 0, is_certification: 1, today_remaining_times: 0 })
  const { warning } = await openForm('', { baclanceInfo: terms })
  expect(warning.value?.content).toContain('由于系统升级')
  // Going on from the first notice leads to the second one, and no page is opened.
  warning.value?.next?.()
  expect([warning.value?.content, openedPages()]).toEqual(['今日提交认证的次数已经用完，请明天再来吧！', []])
})

test('the button asks again for what has failed, and claims nothing meanwhile', async () => {
  const { server, form, warning, onWithdraw } = await openForm('', { baclanceInfo: offline })
  expect([form.isOpen, warning.value]).toEqual([false, undefined])
  server.answer({ baclanceInfo: info() })
  await onWithdraw()
  expect(form).toMatchObject({ isOpen: true, account: 'old@example.com' })
})

test('each return adds a page of questions, and leaves the account of an open form alone', async () => {
  // The first request has an empty anchor and brings "q" with the anchor "1"; the second brings
  // "q1" with "0".
  const baclanceInfo = ({ anchor }: { anchor: string }) =>
    info({ ask_list: [{ id: `q${anchor}`, title: '', raward: 1 }], anchor: anchor ? '0' : '1' })
  const { server, wallet, form } = await openForm('', { baclanceInfo })
  form.account = 'new@example.com'
  await wallet.load()
  // This answer has no questions, so the list must stay as it was while the terms are still
  // renewed.
  server.answer({ baclanceInfo: info({ is_cash_out: 1 }) })
  await wallet.load()
  expect(wallet.questions.items.map(({ id }) => id)).toEqual(['q', 'q1'])
  expect([form.account, wallet.terms.value?.is_cash_out]).toEqual(['new@example.com', 1])
})

// 60000.01 breaks both limits and is told about the balance, so that is checked first. A lone
// point counts as no amount, and an empty field is passed over without a message.
test.each([
  ['60000.01', '可提现额度不足'],
  ['50000.01', '提现的金额不可大于5万元'],
  ['0', '请输入提现金额'],
  ['.', '请输入提现金额'],
  ['', ''],
])('the amount "%s" is not sent', async (amount, message) => {
  await (await openForm(amount)).confirm()
  expect(toastText()).toBe(message)
})

test('the amount is held against the balance that is on its way, as after a login', async () => {
  const { server, wallet, confirm } = await openForm('5', { myInfo: { balance: 100 }, balanceCashOut: {} })
  // The form was opened with 100 fen, too little for 5 yuan. Confirming has to wait for the 1000
  // being loaded, or it would refuse wrongly.
  server.answer({ myInfo: { balance: 1000 } })
  void wallet.load()
  await confirm()
  expect(server.sent('balanceCashOut')).toHaveLength(1)
})

test('a double tap sends once, and the success names what was sent even if the form was closed', async () => {
  const reply = pending<object>()
  const { server, warning, confirm, closeForm } = await openForm('1.13', { balanceCashOut: reply.answer })
  // The second tap comes while the first request is unanswered, and the form is closed before the
  // reply. The message must therefore use the values that were sent, not those in the form.
  const taps = [confirm(), confirm()]
  closeForm()
  reply.resolve({})
  await Promise.all(taps)
  // 1.13 * 100 is 112.99999999999999 in floating point, so cutting off the decimals would send
  // 112.
  expect(server.sent('balanceCashOut')).toEqual([{ money: 113, platform: 3, code: 'old@example.com', h5_type: 1 }])
  // 6 % of 113 fen is 6.78, rounded up to 7, which leaves 106.
  expect(warning.value?.content).toMatch(/1\.13元.*old@example\.com.*0\.07元.*1\.06元/)
  await vi.waitFor(() => expect(server.sent('checkIsDistrobitor')).toHaveLength(1))
})

// The last column is the amount left in the form, and '' also means that the form is closed. Of
// these refusals only the invalid token does that. The same code leads to two messages, told apart
// by the server's description.
test.each([
  [errorCode.ERR_CASH_OUT_MONEY, '', '提现金额不正确', '5'],
  [errorCode.ERR_CASH_OUT_TIME, '', '提现次数错误', '5'],
  [errorCode.ERR_CASH_OUT_TOKEN_ERROR, '', '提现请求已失效', ''],
  [errorCode.ERR_CASH_OUT_THIRD_DESC, ACCOUNT_MISMATCH, '与该支付宝账号不匹配', '5'],
  [errorCode.ERR_CASH_OUT_THIRD_DESC, '账号不存在', '电话：400-000-0000', '5'],
])('the refusal %i "%s" is told, and the cash-outs are counted anew', async (code, error_desc, message, amount) => {
  const { server, wallet, form, warning, confirm } = await openForm('5')
  server.answer({ balanceCashOut: refusal(code, { error_desc }), baclanceInfo: info({ is_cash_out: 2 }) })
  await confirm()
  // Some refusals open a warning and others show a toast, so whichever is there is compared.
  expect(warning.value?.content ?? toastText()).toContain(message)
  expect(form).toMatchObject({ amount, isOpen: amount !== '' })
  await vi.waitFor(() => expect(wallet.terms.value?.is_cash_out).toBe(2))
})

test('without an answer she is warned rather than asked for another try, and sees the balance as it is now', async () => {
  const { server, wallet, form, balance, confirm } = await openForm('5')
  // The request may have arrived although its answer did not: the balance is already down by the
  // 500 fen of 5 yuan.
  server.answer({ balanceCashOut: offline, myInfo: { balance: 5_999_500 }, baclanceInfo: info({ is_cash_out: 2 }) })
  await confirm()
  // The warning has to be the topmost overlay, and no toast may invite a second try that could pay
  // out twice.
  expect([shown.at(-1)?.props, toastText()]).toEqual([expect.objectContaining({ title: '提现可能已提交' }), ''])
  await vi.waitFor(() => expect([balance.value, wallet.terms.value?.is_cash_out]).toEqual([5_999_500, 2]))
  // The form keeps its amount, as the outcome is unknown.
  expect(form).toMatchObject({ isOpen: true, amount: '5' })
})
