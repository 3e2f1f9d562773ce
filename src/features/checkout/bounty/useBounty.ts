/*
 * Takes a bounty typed in yuan to an amount in fen that is settled. confirm checks the login and
 * the limits, then hands over at once if the balance covers everything, or shows the picker, whose
 * choice goes to payWith. That makes or reuses a top-up order and starts the payment, whose
 * outcome arrives as an event or through onRefused. The ways to success meet in handOver, which
 * stores the whole bounty, not just the part paid now.
 */
import { computed, reactive, ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { errorCode, submit, tellRefusal } from '@/core/client/requests'
import { formatPriceToPrice, readYuan } from '@/core/format/money'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePromised } from '@/core/use/usePromised'
import { useRecord } from '@/core/use/useRecord'
import { useTexts } from '@/core/use/useTexts'
import { getUserInfo } from '@/core/user/accountClient'
import { showModal, toast } from '@/kit/overlays'
import { back } from '@/kit/pages'
import { pay } from '../payment/pay'
import type { Payway } from '../payment/records'

const PAY_FAILED = '支付失败'

/**
 * fen is what the order charges after the balance is taken off, not the bounty. It decides whether
 * the order still fits another try.
 */
interface TopUp {
  order_id: string
  fen: number
}

const hint = (title: string) => toast({ title, duration: 500 })

/**
 * Settles the bounty of a question and leaves it behind for the editor. Publishing takes the whole bounty from the
 * balance, so what is paid here buys balance.
 */
export function useBounty() {
  const texts = useTexts('reward_low_five', 'reward_high_hundred')
  const reward_min = usePromised(getParamValue(ParamEnum.BOUNTY_MIN_YUAN), 0)
  const reward_max = usePromised(getParamValue(ParamEnum.BOUNTY_MAX_YUAN), 0)
  const balance = useRecord(async () => (await getUserInfo())?.balance)

  const reward = ref('')
  const usesBalance = ref(false)
  /** The order of the last try, which another try for the same amount pays again */
  const topUp = ref<TopUp | null>(null)
  // The order is kept with the entry, so that a restored form pays it again instead of ordering a
  // second time.
  keepTyped('bounty', reactive({ reward, usesBalance, topUp }))
  const showPaySelection = ref(false)
  const bounty = computed(() => readYuan(reward.value) ?? 0)
  // In fen. A balance that hasn't loaded counts as 0: with 1000 and a balance of 650, 350 is left,
  // and a larger balance leaves 0.
  const toPay = computed(() => Math.max(0, bounty.value - (usesBalance.value ? (balance.value ?? 0) : 0)))

  /** The bounty whose payment is under way; the field may change meanwhile. */
  let beingPaid = 0

  function toggleBalance() {
    if (usesBalance.value) usesBalance.value = false
    else
      showModal({ title: '提示', content: '确定使用余额抵扣', success: ({ confirm }) => (usesBalance.value = confirm) })
  }

  const handOver = oneAtATime(
    (fen: number) => {
      showPaySelection.value = false
      commitTemporaryConfig('reward_amound', fen)
      return back()
    },
    { isQuiet: true },
  )

  function confirm() {
    if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    // An unreadable entry is 0 and gets the message of the lower limit. The limits are in yuan and
    // have to become fen before they are compared.
    if (!bounty.value || bounty.value < formatPriceToPrice(reward_min.value)) hint(texts.reward_low_five)
    else if (bounty.value > formatPriceToPrice(reward_max.value)) hint(texts.reward_high_hundred)
    else if (toPay.value === 0) void handOver(bounty.value)
    else showPaySelection.value = true
  }

  const orderTopUp = oneAtATime(async (fen: number) => {
    const body = await submit('shopBuyBalance', { pay_money: fen, balance: fen }, PAY_FAILED)
    return body ? { order_id: body.order_id, fen } : null
  })

  const payWith = oneAtATime(
    async (payway: Payway) => {
      if (toPay.value === 0) return handOver(bounty.value)
      beingPaid = bounty.value
      // Another amount needs another order. If ordering fails, topUp becomes null and the payment
      // is skipped, while the picker stays open.
      if (topUp.value?.fen !== toPay.value) topUp.value = (await orderTopUp(toPay.value)) ?? null
      if (topUp.value) await pay([topUp.value.order_id], payway, { isTopUp: true, onRefused })
      beingPaid = 0
    },
    { isQuiet: true },
  )

  /** A reload may have hidden that the order was paid: what it bought is in the balance then. */
  function onRefused(code: number) {
    topUp.value = null
    return code === errorCode.ERR_ORDER_PROGRESS ? handOver(beingPaid) : tellRefusal(code)
  }

  // The event doesn't say whose payment it was. beingPaid is 0 outside payWith, which keeps the
  // payments of other screens from handing over a bounty.
  useEvent(eEventType.COMMODITY_PAY_SUCCESS, () => beingPaid && handOver(beingPaid))
  useEvent(eEventType.COMMODITY_PAY_FAIL, () => beingPaid && hint(PAY_FAILED))

  return reactive({
    ...{ reward, reward_min, reward_max, balance, usesBalance, toPay, showPaySelection },
    ...{ toggleBalance, confirm, payWith },
  })
}
