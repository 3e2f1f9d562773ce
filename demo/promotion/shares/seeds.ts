import { sumOf } from '../../../src/core/format/numbers.ts'
import { MAIN_DISTRIBUTOR, seededCustomers } from '../../distributor/people.ts'
import { DAY, HOUR, now } from '../../frame/clock.ts'
import { allGoods } from '../../mall/goods.ts'
import { allOrders } from '../../orders/orders.ts'
import type { Promotion, Visitor } from './records.ts'

const RECORDS = 23
/** The first ones have a view that the distributor hasn't seen. */
const RISEN = 2

type Shared = [goodsId: string, pageId: string]

/** The lamp with a review of it, a diary book, and a goods that has left the shelf */
const SPECIAL: Shared[] = [
  ['1001', ''],
  ['1001', 't1801'],
  ['2031', 'd40'],
  ['1006', ''],
]

const sales = () =>
  allOrders()
    .filter(({ pay_time }) => pay_time > 0)
    .flatMap(({ uid, pay_time, shares }) => shares.map((share) => ({ uid, pay_time, ...share })))
    .filter(({ sharer }) => sharer === MAIN_DISTRIBUTOR)

/** All that she has sold by, and more goods until the list has a second page. */
function sharedThings(): Shared[] {
  const once = (list: Shared[]) => [...new Map(list.map((shared) => [shared.join(), shared])).values()]
  const needed = once([...SPECIAL, ...sales().map(({ item_id, page_id }): Shared => [item_id, page_id])])
  const others = allGoods().map(({ id }): Shared => [id, ''])
  return once([...needed, ...others]).slice(0, Math.max(RECORDS, needed.length))
}

/** Guests, customers and parents of the cast. The further down a promotion stands, the fewer came; to the last nobody. */
function onlookers(place: number): Visitor[] {
  const customers = seededCustomers()
  return Array.from({ length: Math.max(0, RECORDS - 1 - place) + (place ? 0 : 4) }, (_, turn) => {
    const uid = [`guest-${turn}`, customers[turn]?.uid, String(10_018 + (turn % 5))][turn % 3] ?? `guest-${turn}`
    const lastView = now() - (place + 1) * HOUR - turn * 29 * HOUR
    const views = 1 + ((turn * 7 + place) % 4)
    return { uid, views, since: lastView - (views - 1) * DAY, lastView, isWon: false }
  })
}

export function seededPromotions(): Promotion[] {
  const customers = seededCustomers().map(({ uid }) => uid)
  const won = new Set<string>()

  return sharedThings().map(([goodsId, pageId], place) => {
    const deals = sales().filter(({ item_id, page_id }) => item_id === goodsId && page_id === pageId)
    const buyers = deals.map(({ uid, pay_time }) => ({
      uid,
      views: 2,
      since: pay_time,
      lastView: pay_time,
      isWon: false,
    }))
    const visitors = [...new Map([...onlookers(place), ...buyers].map((one) => [one.uid, one])).values()]
    // A customer registered through the first promotion that lists her.
    for (const visitor of visitors.filter(({ uid }) => customers.includes(uid) && !won.has(uid))) {
      visitor.isWon = true
      won.add(visitor.uid)
    }
    const views = sumOf(visitors, (visitor) => visitor.views)
    const seen = { views: views - Number(place < RISEN), deals: deals.length }
    return { id: `p${place + 1}`, by: MAIN_DISTRIBUTOR, goodsId, pageId, visitors, seen }
  })
}
