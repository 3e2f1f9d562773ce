/*
 * Builds the card of an order notice from its step, param1, and the kind of goods in its first
 * line. A refund outranks the kind of goods: it turns off the code, usage and logistics, and turns
 * on after-sale.
 */
import { formatPrice } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import { eProductType } from '@/features/mall'
import type { OrderNotice } from '../commands'
import { eOrderNotice } from '../records'

const { shipped, delivering, refunded } = eOrderNotice

const TITLES: Partial<Record<number, string>> = {
  [shipped]: '发货提醒',
  [delivering]: '商品配送中',
  [refunded]: '已退款',
}

function getOrderTip({ param1, total }: OrderNotice) {
  if (param1 === shipped) return '卖家已发货，请注意查看物流信息'
  if (param1 === delivering) return '快递小哥正在为您配送商品，收货时请检查外包装是否完整，当场验货无误后在签收~'
  return param1 === refunded ? `退款￥${formatPrice(total)}已返还原支付渠道` : ''
}

/** What the card of an order's notice says and offers. The order's first line stands for all. */
export function orderCard(order: OrderNotice) {
  // Undefined for an order without items, which then counts as not virtual.
  const [line] = order.items
  const isRefunded = order.param1 === refunded
  const isVirtual = line?.type === eProductType.SubstantiveAndVirtual || line?.type === eProductType.Virtual
  // While this holds, the waiting text replaces the tip of the step. A refunded virtual order
  // falls through to getOrderTip and names the amount.
  const awaitsUse = isVirtual && !isRefunded
  return {
    line,
    title: TITLES[order.param1] ?? '',
    pieces: `共${sumOf(order.items, ({ num }) => num)}件商品  合计:`,
    /** It stands in place of the tip. */
    code: awaitsUse ? order.cd_keys?.[0]?.cd_key : undefined,
    tip: awaitsUse ? '订单已提交，请等待授课老师与您联系' : getOrderTip(order),
    hasUsage: Boolean(line?.is_use_way) && !isRefunded,
    hasAfterSale: isRefunded,
    hasLogistics: !isVirtual && !isRefunded,
  }
}
