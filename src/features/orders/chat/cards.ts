import { shallowReactive } from 'vue'
import { showTimeInYear } from '@/core/format/time'
import { tryToLoad } from '@/core/use/tryToLoad'
import { MISSING } from '@/core/use/useRecord'
import { isIOSVirtual, queryProductDetail } from '@/features/mall'
import { piecesOf } from '../order/facts'
import { getShopOrderDetail } from '../order/orderClient'
import { eOrderProgress } from '../records'
import { eMessageKind } from './records'

/** A goods or an order, as a message names it */
export interface CardRef {
  /** eMessageKind.goods or eMessageKind.order */
  kind: number
  id: string
}

export interface CardFacts {
  pic: string
  title: string
  /** None where the goods' own page hides it */
  price?: number
  order?: { time: string; state: string; pieces: number; total: number }
}

export type CardContent = CardFacts | 'loading' | 'failed' | 'missing'

const STATES: Partial<Record<number, string>> = {
  [eOrderProgress.unpaid]: '待支付',
  [eOrderProgress.toShip]: '待发货',
  [eOrderProgress.toReceive]: '待收货',
  [eOrderProgress.toReview]: '待评价',
  [eOrderProgress.reviewed]: '已评价',
  [eOrderProgress.cancelled]: '取消订单',
  [eOrderProgress.autoClosed]: '自动关闭订单',
  [eOrderProgress.refunded]: '后台退款',
  [eOrderProgress.paying]: '付款中',
}

async function goodsFacts(id: string): Promise<CardContent> {
  const goods = await queryProductDetail(id, {}, { showError: false })
  if (!goods) return 'failed'
  if (goods === MISSING) return 'missing'
  return { pic: goods.ppt[0] ?? '', title: goods.title, price: isIOSVirtual(goods) ? undefined : goods.price }
}

async function orderFacts(id: string): Promise<CardContent> {
  const order = await getShopOrderDetail(id)
  if (!order) return 'failed'
  if (order === MISSING || !order.items[0]) return 'missing'
  const { pic, title, price } = order.items[0]
  const [time, state] = [showTimeInYear(order.create_time), STATES[order.progress] ?? '']
  return { pic, title, price, order: { time, state, pieces: piecesOf(order.items), total: order.total } }
}

export type Cards = ReturnType<typeof createCards>

/** The goods and orders of one visit to a chat. Each is fetched once, however many messages name it. */
export function createCards() {
  const contents = shallowReactive(new Map<string, CardContent>())
  const keyOf = ({ kind, id }: CardRef) => `${kind}:${id}`

  /** Does nothing for a card that is there or on its way. */
  async function load(card: CardRef) {
    const key = keyOf(card)
    if ((contents.get(key) ?? 'failed') !== 'failed') return
    contents.set(key, 'loading')
    const fetchFacts = card.kind === eMessageKind.goods ? goodsFacts : orderFacts
    contents.set(key, (await tryToLoad(() => fetchFacts(card.id))) ?? 'failed')
  }

  return { load, contentOf: (card: CardRef) => contents.get(keyOf(card)) ?? 'loading' }
}
