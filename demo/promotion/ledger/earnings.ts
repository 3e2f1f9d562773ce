import { randomUUID } from 'node:crypto'
import { sum } from '../../../src/core/format/numbers.ts'
import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { couponsOf } from '../../cart/coupons.ts'
import { distributorOf } from '../../distributor/bindings.ts'
import { isDistributor, memberOf } from '../../distributor/members.ts'
import type { Order } from '../../orders/records.ts'
import type { Income } from './records.ts'

const BONUS_SHARE = 0.25

export const newIncome = (order: Order, terms: Pick<Income, 'line' | 'owner' | 'type' | 'amount'>): Income => ({
  id: randomUUID(),
  orderId: order.order_id,
  source: order.uid,
  status: eIncomeStatus.beSettled,
  ts: order.pay_time,
  settledAt: 0,
  paidAt: 0,
  ...terms,
})

/** A distributor earns on her own purchases, and on all that her customers buy. "" for nobody. */
export const sellerOf = ({ uid }: Order) => (isDistributor(uid) ? uid : distributorOf(uid))

/** What the seller's link has handed to the buyer of a line. A coupon counts on the first line of its goods. */
function givenAway({ uid, shares, coupon_list }: Order, line: number, seller: string) {
  const share = shares[line]
  const isFirstOfGoods = shares.find(({ item_id }) => item_id === share?.item_id) === share
  const isSellers = (id: string | number) =>
    couponsOf(uid).some((own) => own.id === id && own.share_uid === seller && own.item_scope === share?.item_id)
  const coupons = isFirstOfGoods ? coupon_list.filter(({ id }) => isSellers(id)) : []
  return (share?.sharer === seller ? share.cashBack : 0) + sum(coupons.map(({ use_value }) => use_value))
}

/** For each line of a paid order the seller's commission, and a service bonus for whoever invited her. */
export function earningsOf(order: Order): Income[] {
  const seller = sellerOf(order)
  if (!seller) return []
  const inviter = memberOf(seller)?.inviter
  return order.shares.flatMap(({ earning }, line) => {
    if (!earning) return []
    const amount = Math.max(0, earning - givenAway(order, line, seller))
    const commission = newIncome(order, { line, owner: seller, type: eIncomeType.commission, amount })
    if (!inviter) return commission
    const bonus = { line, owner: inviter, type: eIncomeType.serviceBonus, amount: Math.floor(earning * BONUS_SHARE) }
    return [commission, { ...newIncome(order, bonus), source: seller }]
  })
}
