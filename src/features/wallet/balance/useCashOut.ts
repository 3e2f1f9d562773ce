/*
 * Leads a cash-out to Alipay from the first tap, through the form, to the message about its
 * outcome. `onWithdraw` waits for the wallet's data and then opens the form, shows a toast or a
 * warning, or sends the user to the real-name page. `confirm` checks what was typed and passes the
 * sum in fen to `cashOut`, which sorts the reply into success, refusal or no answer. Balance and
 * terms belong to the wallet that is handed in, so both taps wait for `whenLoaded` before they
 * judge by them.
 */
import { computed, reactive, shallowRef, watch } from 'vue'
import { checkRsp, errorCode, sendRequest, tellRefusal } from '@/core/client/requests'
import { formatPrice, readYuan } from '@/core/format/money'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { checkShowDistributorTip } from '@/core/user/distributor'
import { showModal, toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { settings } from '@/settings'
import { NO_SUBMISSION_LEFT, type Warning } from '../components/warningTip'
import { feeOf } from './amount'
import { ACCOUNT_MISMATCH, ALIPAY_BY_CONTRACT, MAX_CASH_OUT } from './records'
import type { Wallet } from './useWallet'

const NO_CASH_OUT_LEFT = '今日提现次数已用尽，无法提现'
const CERTIFY_AGAIN = '由于系统升级，您需要重新进行实名认证后才能进行提现操作，给您带来的不便敬请谅解。'

/**
 * `tellFailure` looks here only for codes without a case of their own; a code that is missing here
 * reaches `tellRefusal` with no text.
 */
const REFUSALS: Partial<Record<number, string>> = {
  [errorCode.ERR_USER_NOT_IDENTIFY]: '未进行实名认证',
  [errorCode.ERR_CASH_OUT_TIME]: '提现次数错误',
  [errorCode.ERR_PLATFORM_NOT_FOUND]: '无效的提现平台',
}

/**
 * Only an exact match with ACCOUNT_MISMATCH blames the account. Any other description, or none,
 * gets the general advice with the phone number.
 */
const failureAtAlipay = (description?: string): Warning => ({
  title: '提现失败',
  content:
    description === ACCOUNT_MISMATCH
      ? '您的身份证实名信息与该支付宝账号不匹配！请重新填写支付宝账号。'
      : `您可重新发起提现申请或联系运营人员进行处理，电话：${settings.operationsContactPhone}`,
})

/** From the tap on "提现到支付宝" to the server's answer. */
export function useCashOut({ profile, terms, whenLoaded, recountCashOuts }: Wallet) {
  const form = reactive({ isOpen: false, account: '', amount: '' })
  keepTyped('cash-out', form)
  const warning = shallowRef<Warning>()

  // Reads 0 while the profile is missing, which `goOn` would take for an empty balance; hence the
  // wait in `isReady` first.
  const balance = computed(() => profile.value?.balance ?? 0)
  const isSigned = computed(() => terms.value?.is_sign_contract_rez === 1)

  // A user who comes back from looking her account up must not find another one in the form.
  watch(terms, (latest) => {
    // The watcher runs when `terms` is replaced as a whole. `recountCashOuts` changes one field in
    // place and so leaves the account alone.
    if (!form.isOpen) form.account = latest?.last_cash_out_account ?? ''
  })

  /** After a login the figures of the visitor who stood in are still there for a moment. */
  async function isReady() {
    const isLoaded = await whenLoaded()
    if (!isLoaded) toast({ title: '加载失败，请检查网络' })
    return isLoaded
  }

  const onWithdraw = oneAtATime(async () => {
    if (!(await isReady())) return
    // Certified but without a contract: the user reads the notice first, and `next` then takes up
    // the same path through `goOn`.
    if (terms.value?.is_certification && !isSigned.value) warning.value = { content: CERTIFY_AGAIN, next: goOn }
    else goOn()
  })

  // The first obstacle wins: with no cash-out left and no balance, only the first toast appears.
  // The remaining submissions count just for users who haven't signed, since signed ones go
  // straight to the form.
  function goOn() {
    if (!terms.value?.is_cash_out) toast({ title: NO_CASH_OUT_LEFT })
    else if (!balance.value) toast({ title: '没有余额，无法提现' })
    else if (isSigned.value) form.isOpen = true
    else if ((terms.value.today_remaining_times ?? 0) <= 0) warning.value = NO_SUBMISSION_LEFT
    else void push('/mine/gold-coin/small-change/real-name', { type: 'ali', gotosign: 1 })
  }

  function closeForm() {
    // The account stays for the next time; only the amount is emptied.
    Object.assign(form, { isOpen: false, amount: '' })
    void profile.refresh()
  }

  // Returns the first objection, or undefined if the sum may go out. A sum above both the balance
  // and the maximum is told about the balance.
  function objectionTo(amount: string, fen: number) {
    // Asked again although `goOn` has checked it, because `recountCashOuts` may have changed it
    // while the form was open.
    if (!terms.value?.is_cash_out) return NO_CASH_OUT_LEFT
    if (fen > balance.value) return '可提现额度不足'
    if (fen > MAX_CASH_OUT) return '提现的金额不可大于5万元'
    if (amount === '0' || amount === '.') return '请输入提现金额'
  }

  const confirm = oneAtATime(async () => {
    // Taken before the wait, so that what goes out is what stood in the form at the tap.
    const { account, amount } = form
    if (!account || !amount || !(await isReady())) return
    const fen = readYuan(amount) ?? 0
    const objection = objectionTo(amount, fen)
    if (objection) toast({ title: objection })
    else await cashOut(fen, account)
  })

  const outcomeOf = useOutcomeWarning({
    title: '提现可能已提交',
    advice: '请先查看余额明细，避免重复提现。',
    confirmText: '查看明细',
    open: () => push('/mine/gold-coin/small-change/balance-record'),
  })

  async function cashOut(money: number, account: string) {
    const request = { ...ALIPAY_BY_CONTRACT, money, code: account }
    const reply = await outcomeOf(sendRequest('balanceCashOut', request))
    // Runs after every outcome and isn't awaited, so the message to the user doesn't wait for the
    // new count.
    void recountCashOuts()
    // Without a reply it is unknown whether the money has left, so the form stays open and just
    // the balance is fetched anew.
    if (checkRsp(reply)) await tellSuccess(money, account)
    else if (reply) await tellFailure(reply.retcode, reply.body?.error_desc)
    else void profile.refresh()
  }

  async function tellSuccess(money: number, account: string) {
    const fee = feeOf(money, terms.value?.cashout_service_fee)
    // Sum, account, fee and what remains, in this order: 10000 fen with a fee of 60 leave 9940.
    const figures = [formatPrice(money), account, formatPrice(fee), formatPrice(money - fee)]
    const content = await getTextById('withdraw_success_message1', figures)
    // Comes after the text has been fetched, so the form gives way to the message at once.
    closeForm()
    warning.value = { title: '提现成功', content, isGoodNews: true }
    void checkShowDistributorTip()
  }

  async function tellFailure(code: number, description?: string) {
    switch (code) {
      case errorCode.ERR_CASH_OUT_MONEY:
        return toast({ title: (await getTextById('withdraw_fail_tip2')) || String(code) })
      case errorCode.ERR_CASH_OUT_ERROR:
        return void showModal({ content: await getTextById('withdraw_fail_tip') })
      case errorCode.ERR_CASH_OUT_TOKEN_ERROR:
        // Of the refusals, only this one closes the form; the others leave the typed amount in
        // place.
        closeForm()
        return toast({ title: await getTextById('withdraw_fail_tip3'), mask: true })
      case errorCode.ERR_CASH_OUT_THIRD_DESC:
        warning.value = failureAtAlipay(description)
        return
      default:
        return tellRefusal(code, REFUSALS[code])
    }
  }

  return { form, warning, balance, isSigned, onWithdraw, closeForm, confirm }
}
