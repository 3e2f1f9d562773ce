import { sumOf } from '@/core/format/numbers'
import { unixNow } from '@/core/format/time'
import { eProductType } from '@/features/mall'
import { eOrderProgress, type ShopOrder, type ShopOrderItem } from '../records'

const STATE_TEXTS: Record<number, string> = {
  [eOrderProgress.unpaid]: '待支付',
  [eOrderProgress.toShip]: '待发货',
  [eOrderProgress.toReceive]: '待收货',
  [eOrderProgress.toReview]: '待评价',
  [eOrderProgress.reviewed]: '评价完成',
  [eOrderProgress.cancelled]: '交易关闭',
  [eOrderProgress.autoClosed]: '交易关闭',
  [eOrderProgress.refunded]: '已退款',
  [eOrderProgress.refunding]: '退款中',
}

export const stateTextOf = ({ progress }: ShopOrder) => STATE_TEXTS[progress] ?? ''

export const piecesOf = (lines: ShopOrderItem[]) => sumOf(lines, ({ num }) => num)

export const postageOf = ({ post_fee, items }: ShopOrder) => post_fee ?? items[0]?.post_fee ?? 0

/** The texts of the chosen specs */
export const specsOf = ({ attr1, attr2 }: ShopOrderItem) => [attr1?.[1], attr2?.[1]].filter(Boolean)

/** The same, each closed by a semicolon */
export const specLineOf = (line: ShopOrderItem) =>
  specsOf(line)
    .map((text) => `${text};`)
    .join('')

export const hasPhysicalPart = ({ type }: ShopOrderItem) =>
  type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual

export const hasVirtualPart = ({ type }: ShopOrderItem) =>
  type === eProductType.Virtual || type === eProductType.SubstantiveAndVirtual

/** The first line decides whether an order shows exchange codes and their usage. */
export const isVirtualOrder = ({ items: [first] }: ShopOrder) => first !== undefined && hasVirtualPart(first)

export const hasParcel = ({ express_id, items: [first] }: ShopOrder) =>
  express_id !== '' && first?.type !== eProductType.Virtual

/** Whether a line of an order may still ask for after-sale service. */
export function aloneShopIsAfterSale(line: { support_refund?: boolean | number; refund_over_ts: number }): boolean {
  return Boolean(line.support_refund) && (line.refund_over_ts === 0 || line.refund_over_ts > unixNow())
}
