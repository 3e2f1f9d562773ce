import { formatPrice } from '@/core/format/money'
import { HOUR } from '@/core/format/time'
import { getTextById } from '@/core/tables/dataMgr'
import { CREATOR_SHARE, DIARY_TARGET, type DistributorOrder, eDistributorOrderStatus } from './records'

const { toSettle, settled, shipOverdue, logisticsError, refunded } = eDistributorOrderStatus

const NAMES: Partial<Record<number, string>> = {
  [toSettle]: '待结算',
  [settled]: '已结算',
  [shipOverdue]: '发货超时',
  [logisticsError]: '物流异常',
  [refunded]: '已退款',
}

export const statusInRow = (status: number) => NAMES[status] ?? ''
export const statusInDetail = (status: number) => (status === refunded ? '退款' : statusInRow(status))

export const isTroubled = (status: number) => status !== toSettle && status !== settled

/** Whether the way of the parcel explains the status. */
export const hasFlow = (status: number) => status === toSettle || status === logisticsError

/** Whether there is something to tell about the status. */
export const isExplained = (status: number) => hasFlow(status) || status === shipOverdue || status === refunded

/** Why an order brings no income; "" where there is nothing to say. */
export async function statusHint({ status, over_ts }: Pick<DistributorOrder, 'status' | 'over_ts'>) {
  if (status === shipOverdue) return getTextById('fenxiao_order_logistics_info8', [String(Math.ceil(over_ts / HOUR))])
  return status === refunded ? '买家已退款,分销收益为0' : ''
}

/** How the income of an order was split; "" where there is nothing to say. */
export function incomeHint({ status, income: { self, others } }: Pick<DistributorOrder, 'status' | 'income'>) {
  if (status === refunded) return '买家已退款，分销收益为0'
  const [first] = self
  if (!first || (self.length > 1 && !others.length)) return ''
  const own = formatPrice(first.income)
  const creator = others.findLast(({ type }) => type === CREATOR_SHARE)
  if (!creator) return `您分享了商品链接，获得${own}元的分销收益`
  const kind = others[0]?.target_type === DIARY_TARGET ? '日记' : '贴子'
  const name = `“${creator.user_name}”`
  return `您分享了${name}创作的${kind}，${name}获得了${formatPrice(creator.income)}元的创作收益，您获得了${own}元的分销收益`
}
