/*
 * Words for the creator's bill: the line for an empty list and the explanation of a cash row.
 * Refunded rows and rows that no longer await settlement are answered first; the rest depends on
 * how far the order has come.
 */
import { dayTimestampToFormatString } from '@/core/format/time'
import { eOrderProgress } from '@/features/orders'
import { eIncomeStatus, type IncomeState } from '@/features/promotion'
import { eBillFilter } from '../records'

const KINDS: Partial<Record<number, string>> = { [eBillFilter.be_settled]: '待结算', [eBillFilter.settled]: '已结算' }

/**
 * The filter for all has no entry in KINDS, so its line names no kind.
 */
export const emptyText = (filter: number = eBillFilter.all) => `您目前没有${KINDS[filter] ?? ''}推广奖励`

/** Why a cash row stands as it does, in lines; "" where there is nothing to explain. */
export function stateContent({ income_status, progress = 0, finish_ts, settlement_day }: IncomeState) {
  if (income_status === eIncomeStatus.refuned) return '买家在结算期内退款，该订单无推广奖励。'
  if (income_status !== eIncomeStatus.beSettled) return ''

  const period = `${settlement_day}天结算期内，用户签收并过售后期后，交易未因物流错误、退换货等情况失效，将自动为您结算推广奖励。`
  const day = finish_ts ? dayTimestampToFormatString(finish_ts) : ''
  if (progress > eOrderProgress.toReceive)
    return `买家已确认收货，正在为您结算推广奖励。\n${period}\n预计到账时间：${day}`
  // Progress 2 adds the latest day, 1 does without it, and 3 has already returned above.
  const latest = progress === eOrderProgress.toReceive ? `\n最晚到账时间：${day}` : ''
  return `此订单还未确认收货，收货后，您的推广奖励将进入结算期。\n${period}${latest}`
}
