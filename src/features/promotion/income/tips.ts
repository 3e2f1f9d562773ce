/*
 * Supplies the explanatory texts behind the sums, the state and the kind of an income. The sums
 * have fixed tips, two of which the texts table can override. The state and kind tips return
 * nothing where there is no more to explain.
 */
import { dayTimestampToFormatString } from '@/core/format/time'
import { type ClaimWindow, eIncomeStatus, eIncomeType, type IncomeKind, type IncomeState } from './records'
import { isReceived } from './rows/cashRow'

export interface Tip {
  title?: string
  content: string
}

/** What each sum of the head means. The texts table may tell two of them in other words. */
export function figureTips(texts: Record<'total' | 'paid', string>, claimWindow?: ClaimWindow) {
  // A window of 1 to 5 gives 每月1-5日可以提取; without a window the sentence closes up to 每月可以提取.
  const days = claimWindow ? `${claimWindow.begin_date}-${claimWindow.end_date}日` : ''
  return {
    total_income: {
      title: '全部收益',
      content: texts.total || '此处显示的是您当前结算、待审核的收益，以及近30天内已到账的收益总和。',
    },
    not_finish_income: {
      title: '待结算',
      content:
        '买家收货后，您的收益进入结算期，若买家未因物流错误、退换货等情况导致订单失效，将为您结算收益。反之则收益归零。',
    },
    pending_income: {
      title: '待审核',
      content: `您的部分服务奖金需要审核后再能发放。每月${days}可以提取上月及之前的待审核收益，审核成功后将为您发放到余额。`,
    },
    finish_income: {
      title: '已到账',
      content: texts.paid || '收益结算或通过审核后，自动为您发放到余额。此处显示为近30天到账的收益。',
    },
  }
}

/**
 * A refund and a pending settlement have tips. With `settlement_day` 7 and progress 2 the tip ends
 * in 结算期为7天; from progress 3 on it also tells the expected day.
 */
export function stateTip({ income_status, progress, auto, finish_ts, settlement_day }: IncomeState): Tip | undefined {
  if (income_status === eIncomeStatus.refuned) return { content: '订单已退款，该笔收益已取消。' }
  if (income_status !== eIncomeStatus.beSettled) return
  const period = `结算期为${settlement_day}天`
  if (!isReceived(progress)) return { content: `买家确认收货后进入结算期，${period}。` }
  // Without a finish time the sentence still reads on, as 预计期满后到账 when `auto` is set.
  const day = finish_ts ? dayTimestampToFormatString(finish_ts) : '期满后'
  return { content: `${period}，预计${day}${auto ? '到账' : '结算完毕，之后需申请审核'}。` }
}

export function kindTip({ income_status, income_type }: IncomeKind): Tip | undefined {
  // The tip needs both: a renewal that isn't settled yet gets none.
  if (income_status !== eIncomeStatus.settled || income_type !== eIncomeType.renewal) return
  return {
    title: '续课佣金',
    content: '客户在线上购买体验课后,若对课程进行了\n续费，您就会获得佣金。佣金会根据客户\n的续费情况分期发放。',
  }
}
