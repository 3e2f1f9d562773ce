/*
 * Answers what the cash-out page shows and carries out cash-outs. baclanceInfo puts together the
 * user's contract, what is left of the day's tries, the last account and a page of questions with
 * open rewards. balanceCashOut makes all its checks before it changes anything, then takes the
 * money, leaves a notice, counts the cash-out, remembers the account and tells the listeners.
 * Money is counted in fen, so 100 is one yuan.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { ACCOUNT_MISMATCH, ALIPAY_BY_CONTRACT, MAX_CASH_OUT } from '../../src/features/wallet/balance/records.ts'
import { number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { isRewardOpen } from '../answers/questions/rewards.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { dailyAllowance } from '../frame/dailyAllowance.ts'
import { pageOf } from '../frame/paging.ts'
import { kept } from '../frame/store.ts'
import { leaveSystemNotice, yuanText } from '../people/notices/causes.ts'
import { threadsFor } from '../reading/threads.ts'
import { hasSigned, submissionsOf } from './contract.ts'
import { changePurse, purseOf } from './purse.ts'

const FEE_RATE = 600
const MIN_CASH_OUT = 100
/**
 * Either eleven digits that start with 1, or a mail address with a dot somewhere after the @ and
 * no blanks.
 */
const PHONE_OR_MAIL = /^(1\d{10}|[^\s@]+@[^\s@]+\.[^\s@]+)$/

const cashOutsOf = dailyAllowance('cashOuts', 3)
/**
 * By uid. The first entry makes hasCashedOut true for 10008 from the start.
 */
const lastAccounts = kept('cashOutAccounts', () => new Map([['10008', '13800000008']]))

export const hasCashedOut = (uid: string) => lastAccounts().has(uid)

const listeners: ((uid: string) => void)[] = []

/**
 * Listeners run once the cash-out is complete, in the order they were added.
 */
export const onCashOut = (listener: (uid: string) => void) => void listeners.push(listener)

/**
 * A user isn't offered her own questions, and one without a reward sum counts as 0.
 */
const rewardedQuestionsFor = (user: User) =>
  threadsFor(user)
    .filter((thread) => isRewardOpen(thread) && thread.by !== user.uid)
    .map(({ id, title, more }) => ({ id, title, raward: more?.reward_money ?? 0 }))

on('baclanceInfo', { auth: 2, takes: { anchor: text, page_size: number } }, ({ data, user }) => {
  const { entries, anchor } = pageOf(rewardedQuestionsFor(user), data.anchor, data.page_size)
  return {
    is_certification: Number(Boolean(user.realName)),
    is_sign_contract_rez: Number(hasSigned(user.uid)),
    today_remaining_times: submissionsOf(user.uid).left,
    cashout_service_fee: FEE_RATE,
    last_cash_out_account: lastAccounts().get(user.uid) ?? '',
    is_cash_out: cashOutsOf(user.uid).left,
    ask_list: entries,
    anchor,
  }
})

/** A demo rule: accounts that end in 4 belong to somebody else. */
function checkAccount(account: string) {
  // fail has to throw here: the caller goes straight on to take the money when checkAccount
  // returns.
  const refuse = (error_desc: string) => fail(errorCode.ERR_CASH_OUT_THIRD_DESC, { error_desc })
  // Asked before the pattern, so 13800000004 is a mismatch although its form is right.
  if (account.endsWith('4')) refuse(ACCOUNT_MISMATCH)
  if (!PHONE_OR_MAIL.test(account)) refuse('收款账号不存在')
}

on('balanceCashOut', { auth: 2, takes: { money: number, platform: number, code: text } }, ({ data, user }) => {
  const { money, platform, code: account } = data
  const cashOuts = cashOutsOf(user.uid)
  // The smaller of the two limits holds: with a balance of 3000 fen, 3000 can go out and 3001
  // can't.
  const most = Math.min(purseOf(user.uid).balance, MAX_CASH_OUT)
  // The order of these checks decides which error is answered when several apply. As all come
  // before changePurse, a refusal costs neither money nor one of the day's cash-outs.
  if (platform !== ALIPAY_BY_CONTRACT.platform) fail(errorCode.ERR_PLATFORM_NOT_FOUND)
  if (!hasSigned(user.uid)) fail(errorCode.ERR_USER_NOT_IDENTIFY)
  if (!cashOuts.left) fail(errorCode.ERR_CASH_OUT_TIME)
  if (!Number.isInteger(money) || money < MIN_CASH_OUT || money > most) fail(errorCode.ERR_CASH_OUT_MONEY)
  checkAccount(account)

  // Negative, as the purse is changed by a difference.
  changePurse(user.uid, 'balance', -money, '提现到支付宝')
  leaveSystemNotice(user.uid, ['withdraw_result_message1', now(), yuanText(money)])
  // Lowers the count on the object fetched above, which has to be the kept one for the next
  // request to see it.
  cashOuts.left--
  lastAccounts().set(user.uid, account)
  for (const listener of listeners) listener(user.uid)
})
