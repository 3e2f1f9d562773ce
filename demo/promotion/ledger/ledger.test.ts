/*
 * Follows money from a paid order into the ledger and the purses, and back out on a refund. `buy`
 * places and pays an order directly, without a command, and `earned` reads what it brought to
 * whom. Every case starts from a freshly seeded store, since orders, bans, coupons and purses are
 * shared state. The last two cases cover the coins for visits and who may read an income.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { couponsOf } from '../../cart/coupons.ts'
import { priceCart } from '../../checkout/pricing.ts'
import { setBanned } from '../../distributor/members.ts'
import { moveByHand } from '../../frame/shopDesk.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { goodsById } from '../../mall/goods.ts'
import { withSupplier } from '../../mall/suppliers.ts'
import { newOrder } from '../../orders/newOrder.ts'
import { markPaid, placeOrder } from '../../orders/orders.ts'
import { purseOf } from '../../wallet/purse.ts'
import { incomesOf, incomesOfOrder, sumsOf } from './ledger.ts'

/**
 * The customer is bound to the seller, whom the inviter brought in. The last user is bound to
 * nobody at first.
 */
const [SELLER, INVITER, CUSTOMER, UNBOUND] = ['10003', '10011', '10001', '10020']

beforeEach(async () => {
  forgetEverything()
  // Sending any command seeds the ledger. As `buy` sends none, the ledger would otherwise be
  // seeded when the first payment reaches it, with the new order already among the seeds, and its
  // income would be entered twice.
  await send('checkIsDistrobitor', {})
})

/** Buys two lamps, each of which earns 2152, and answers the order's number. */
function buy(buyer: string, { sharer = '', cashBack = 0, couponId = '' } = {}) {
  const goods = goodsById('1001')!
  const asked = { item_id: goods.id, store_id: '1', num: 2, speical: { course_mobile: '' } }
  const line = { ...asked, goods, sku: withSupplier(goods.skus[0]!), asked, sharer, cashBack }
  // The buyer must already hold the coupon; an id that she doesn't have leaves the list empty and
  // the price unreduced.
  const coupons = couponsOf(buyer).filter(({ id }) => id === couponId)
  const [priced] = priceCart({ orders: [[line]], province: '', coupons, coins: 0, balance: 0 }).orders
  const order = placeOrder(newOrder(buyer, priced!))
  // Payment triggers the listeners that bind a new customer and write the ledger rows, so the
  // incomes can be read right after it.
  markPaid(order)
  return order.order_id
}

/**
 * Keyed by owner, so two rows of one owner would collapse into the later one. These orders have a
 * single line, whose commission and bonus go to different people.
 */
const earned = (id: string) => Object.fromEntries(incomesOfOrder(id).map(({ owner, amount }) => [owner, amount]))

// Two lamps earn 2 × 2152 = 4304, and the bonus is a quarter of that, 1076. Cash back lowers the
// commission to 3704 but not the bonus, which is taken from the full earning. Another's link
// changes nothing for a bound customer, whereas a stranger is bound by it before the ledger hears
// of the payment.
test.each([
  ['a customer without a link', CUSTOMER, {}, { [SELLER]: 4304, [INVITER]: 1076 }],
  ["a customer by another's link", CUSTOMER, { sharer: '10009', cashBack: 600 }, { [SELLER]: 4304, [INVITER]: 1076 }],
  ['a customer with her cash back', CUSTOMER, { sharer: SELLER, cashBack: 600 }, { [SELLER]: 3704, [INVITER]: 1076 }],
  ['the distributor herself', SELLER, {}, { [SELLER]: 4304, [INVITER]: 1076 }],
  ['a stranger by a link', UNBOUND, { sharer: '10009' }, { 10009: 4304 }],
  ['a stranger without one', UNBOUND, {}, {}],
])('a purchase of %s', (_, buyer, link, incomes) => {
  expect(earned(buy(buyer, link))).toEqual(incomes)
})

test('a coupon of her link comes out of her commission', async () => {
  await send('marketCouponGet', { coupon_id: 'free', share_uid: SELLER }, await signIn(PARENT))
  // The coupon is worth 1000 here: 4304 - 1000 = 3304.
  expect(earned(buy(CUSTOMER, { couponId: 'free' }))[SELLER]).toBe(3304)
})

test('a banned distributor earns nothing', () => {
  setBanned(SELLER, true)
  expect(earned(buy(CUSTOMER))).not.toHaveProperty(SELLER)
})

test('settling pays the commission once and puts the bonus under review; a refund undoes both', () => {
  // Three figures for the seller, then the same three for the inviter: balance, total and amount
  // under review. The gains are differences from the start, so seeded income doesn't matter.
  const standing = () =>
    [SELLER, INVITER].flatMap((uid) => {
      const { total, underReview } = sumsOf(incomesOf(uid))
      return [purseOf(uid).balance, total, underReview]
    })
  const before = standing()
  const gains = () => standing().map((figure, place) => figure - before[place]!)

  const id = buy(CUSTOMER)
  expect(gains()).toEqual([0, 4304, 0, 0, 1076, 0])
  // The second `expire` is deliberate: if settling could run twice, the balance would rise by 8608
  // instead of 4304.
  for (const step of ['ship', 'confirm', 'expire', 'expire']) moveByHand('order', id, step)
  expect(gains()).toEqual([4304, 4304, 0, 0, 1076, 1076])
  moveByHand('order', id, 'refund')
  // A refunded order can no longer be settled, so the commission taken back isn't paid out again.
  expect(moveByHand('order', id, 'expire')).toBe(false)
  expect(gains()).toEqual([0, 0, 0, 0, 0, 0])
})

test('a visit earns a distributor two coins, once a day, and her own none', async () => {
  const before = purseOf(SELLER).gold
  // The customer comes twice on one day and the seller visits her own page, so of three visits
  // only the first pays.
  for (const phone of [PARENT, PARENT, '13800000003']) {
    await send('shopShareBrowse', { share_uid: SELLER }, await signIn(phone))
  }
  expect(purseOf(SELLER).gold - before).toBe(2)
})

test('only a distributor has an income to read', async () => {
  const asked = { anchor: '', page_size: 10, filter: 0, target_order: '' }
  const { retcode } = await send('distributorIncomeFilter', asked, await signIn(PARENT))
  expect(retcode).toBe(errorCode.ERR_NOT_DISTRIBUTOR)
})
