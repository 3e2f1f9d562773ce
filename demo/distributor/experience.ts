import { sum } from '../../src/core/format/numbers.ts'
import { onOrderPaid, ordersOf } from '../orders/orders.ts'
import { bindCustomer, distributorOf } from './bindings.ts'
import { gainExperience } from './members.ts'

export const EXPERIENCE_OF_AN_ORDER = 10
export const EXPERIENCE_OF_AN_INVITED_USER = 20

/** In fen: what users spent before the oldest order that the demo keeps */
const SPENT_EARLIER: Partial<Record<string, number>> = { 10015: 9899, 10016: 9900, 10017: 25_800 }

const paidOrdersOf = (uid: string) => ordersOf(uid).filter(({ pay_time }) => pay_time > 0)

/** In fen: all that a user has paid in the mall. */
export const spentBy = (uid: string) =>
  (SPENT_EARLIER[uid] ?? 0) + sum(paidOrdersOf(uid).map(({ pay_money, balance }) => pay_money + balance))

onOrderPaid(({ uid, shares }) => {
  for (const { sharer } of shares) bindCustomer(uid, sharer)
  gainExperience(uid, EXPERIENCE_OF_AN_ORDER)
  if (paidOrdersOf(uid).length === 1) gainExperience(distributorOf(uid), EXPERIENCE_OF_AN_INVITED_USER)
})
