/*
 * Builds the words of one cash income row from its record: state label, kind label and the line
 * about the money's arrival. The functions keep no state of their own. The arrival line picks its
 * wording by status and draws on the received check, the time format and the claim window.
 */
import { dayTimestampToFormatString, timestampToFormatString } from '@/core/format/time'
import { type ClaimState, eIncomeStatus, eIncomeType, INCOME_STATE_LABELS, type IncomeRecord } from '../records'

/** The progress of an order whose parcel is on its way */
const SHIPPED = 2

/**
 * An absent progress counts as 0, so it reads as not received; 2 is still under way and 3 is
 * received.
 */
export const isReceived = (progress = 0) => progress > SHIPPED

/** "" for a time that is unknown */
export function incomeTime(instant: number | undefined, hasClock: boolean) {
  if (!instant) return ''
  return hasClock ? timestampToFormatString(instant) : dayTimestampToFormatString(instant)
}

/**
 * A refund under way outranks the status, whatever that is.
 */
export const stateLabel = ({ is_refunding, income_status }: IncomeRecord) =>
  is_refunding ? { text: '退款中', tone: 'red' } : INCOME_STATE_LABELS[income_status]

const KIND_LABELS: Partial<Record<number, string>> = {
  [eIncomeType.commission]: '销售佣金：',
  [eIncomeType.otherCommission]: '销售佣金：',
  [eIncomeType.renewal]: '续课佣金：',
}

export const kindLabel = ({ income_type = 0 }: IncomeRecord, isCreators: boolean) =>
  isCreators ? '推广奖励：' : (KIND_LABELS[income_type] ?? '服务奖金：')

function getExamineText({ examine }: IncomeRecord, { begin_date, end_date, is_apply, isClaimed }: ClaimState) {
  // A record with `examine` 1 skips this even when claimed and gets the 下月 wording.
  if (isClaimed && !examine) return '已申请提取，等待审核'
  return `${is_apply && !examine ? '本月' : '下月'}${begin_date}-${end_date}号可申请提取`
}

interface Arrival {
  text: string
  expected?: string
  hasTip?: boolean
}

/** When the money came or will come; nothing where it won't. */
export function arrivalOf(item: IncomeRecord, isCreators: boolean, claimWindow: ClaimState): Arrival | undefined {
  const { income_status: status, progress, finish_ts } = item
  if (item.is_refunding || status === eIncomeStatus.refuned) return
  if (status === eIncomeStatus.examine)
    return claimWindow.begin_date ? { text: getExamineText(item, claimWindow) } : undefined
  if (status !== eIncomeStatus.beSettled) {
    // The clock shows just for settled income outside the creators' view; other cases get the bare
    // day.
    return { text: `到账时间：${incomeTime(finish_ts, status === eIncomeStatus.settled && !isCreators)}` }
  }
  // Unlike `isReceived`, which reads an absent progress as 0, this says nothing at all.
  if (progress === undefined) return
  if (!isReceived(progress)) return { text: '待收货', hasTip: true }
  const text = item.is_auto || isCreators ? '预计到账时间：' : '预计结算完毕：'
  return { text, expected: incomeTime(finish_ts, false), hasTip: true }
}
