/*
 * Turns the lines and amounts of a priced order into an unpaid order record, without storing it or
 * taking anything from stock or purse. The lines, their postages and their paid amounts are
 * matched by place, and items and shares come out in that same order. The order number is left
 * out, because it depends on where the order is stored later.
 */
import type { ListedAddress } from '../../src/features/addresses/records.ts'
import type { Attribute } from '../../src/features/mall/records.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import type { OrderLine } from '../checkout/lines.ts'
import { amountOf, type PricedOrder, split } from '../checkout/pricing.ts'
import { apps } from '../courses/apps.ts'
import { now } from '../frame/clock.ts'
import type { NewOrder, OrderItem, Share } from './records.ts'

/**
 * Ids are compared as strings because the value comes out of a store_id. A value that the list
 * lacks gives an empty text.
 */
const specOf = ({ name, list }: Attribute, valueId?: string): OrderItem['attr1'] => [
  name,
  list.find(({ id }) => String(id) === valueId)?.text ?? '',
]

function itemOf({ item_id, num, sku, goods, asked }: OrderLine, post_fee: number, actual_price: number): OrderItem {
  const { store_id, pic, price } = sku
  // A store_id of "2_1" picks value 2 of the first attribute and value 1 of the second. For a
  // plain "1" there is no second part.
  const [first, second] = store_id.split('_')
  return {
    ...{ item_id, store_id, type: goods.type, title: goods.title, pic, price, num, post_fee, actual_price },
    attr1: specOf(goods.attr1, first),
    attr2: goods.attr2 && specOf(goods.attr2, second),
    special: { course_mobile: asked.speical.course_mobile, virual_item_status: 0 },
    remark_list: asked.remark_list ?? [],
    comment_id: null,
    support_refund: 1,
    refund_over_ts: 0,
    app_id: apps.find((app) => app.goods.includes(item_id))?.id,
  }
}

function shareOf({ item_id, num, sku, asked, sharer, cashBack }: OrderLine): Share {
  return { item_id, earning: sku.earning * num, sharer, page_id: asked.page_id ?? '', cashBack }
}

/** An unpaid order. It keeps its own copy of goods and address, which may change later. */
export function newOrder(uid: string, priced: PricedOrder<OrderLine>, receiver?: ListedAddress): NewOrder {
  const { lines, postages, goods, postage, gold, coupon, coupon_list, balance, total_money, pay_money } = priced
  // Without a receiver, the first line's course phone becomes the order's mobile.
  const phone = lines[0]?.asked.speical.course_mobile ?? ''
  const { name = '', mobile = phone, province = '', city = '', district = '', address = '' } = receiver ?? {}
  // Postage is left out of what the lines share: goods of 5000 with 300 off in gold and a coupon
  // of 1000 leave 3700 to split. Balance isn't taken off here.
  const paid = split(goods - gold - coupon, lines.map(amountOf))
  // The first line's supplier stands for the whole order, so the lines must share one supplier.
  return {
    uid,
    supplier_id: lines[0]?.sku.supplier_id ?? '',
    progress: eOrderProgress.unpaid,
    ...{ create_time: now(), pay_time: 0, send_time: 0, finish_time: 0 },
    ...{ name, mobile, province, city, district, address, express_id: '' },
    ...{ total: total_money, post_fee: postage, pay_money, balance, gold, coupon_list, reward_gift: 0 },
    items: lines.map((line, place) => itemOf(line, postages[place] ?? 0, paid[place] ?? 0)),
    shares: lines.map(shareOf),
    track: [],
    due: {},
  }
}
