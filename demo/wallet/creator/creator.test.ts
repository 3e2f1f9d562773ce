/*
 * Checks the creator's income from end to end, mostly by sending commands as the main creator and
 * comparing the centre, the bill and the list of works. Purchases are built directly from the
 * order functions, and the shop's steps are moved by hand. Each test starts from fresh seeds, so
 * the fixed row counts and the level hold whatever the order of the tests.
 */
import { beforeEach, expect, test } from 'vitest'
import { sum } from '../../../src/core/format/numbers.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { eIncomeWay } from '../../../src/features/wallet/movements/records.ts'
import { priceCart } from '../../checkout/pricing.ts'
import { moveByHand } from '../../frame/shopDesk.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { goodsById } from '../../mall/goods.ts'
import { withSupplier } from '../../mall/suppliers.ts'
import { newOrder } from '../../orders/newOrder.ts'
import { markPaid, placeOrder } from '../../orders/orders.ts'
import { noticesOf } from '../../people/notices/store.ts'
import { movementsOf, purseOf } from '../purse.ts'
import { MAIN_CREATOR } from './seeds.ts'

let token = ''

beforeEach(async () => {
  // Forget first, then sign in, so that the session belongs to the fresh state.
  forgetEverything()
  token = await signIn(PARENT)
})

const centre = async () => (await send('getMyCreatorCentor', {}, token)).body

const ALL = { anchor: '', limit: 100, sort_value: 0 }

const bill = async (income_type: number) =>
  (await send('getCreatorBill', { ...ALL, day: 30, income_type, status_filter: -1, income_id: '' }, token)).body

/**
 * Buys one of the goods that the work t1951 links and pays at once. The page_id on the line ties
 * the purchase to the work's author, and the empty sharer keeps a distributor out of it.
 */
function buyThroughWork(buyer: string) {
  const goods = goodsById('1003')!
  const asked = { item_id: goods.id, store_id: '1', num: 1, speical: { course_mobile: '' }, page_id: 't1951' }
  const line = { ...asked, goods, sku: withSupplier(goods.skus[0]!), asked, sharer: '', cashBack: 0 }
  const [priced] = priceCart({ orders: [[line]], province: '', coupons: [], coins: 0, balance: 0 }).orders
  const order = placeOrder(newOrder(buyer, priced!))
  markPaid(order)
  return order
}

// The row counts are the lengths of creatorSales and creatorVisits in the seeds, so they change
// together.
test.each([
  [0, 'all_income', 45],
  [1, 'all_gold_income', 25],
] as const)('centre, works and bill agree on the income of type %i', async (income_type, field, rows) => {
  const info = await centre()
  const works = (await send('getCreatorWorkList', { ...ALL, sort: 'all', income_type }, token)).body.list
  expect(info).toMatchObject({ level: 3, pv: sum(works.map(({ pv }) => pv)) })
  expect(works).toHaveLength(23)
  // The centre sums all gains, the list only those of works that aren't deleted. They agree as
  // long as no deleted work has income in the last 30 days.
  expect(sum(works.map(({ all_income }) => all_income))).toBe(info[field])
  expect(await bill(income_type)).toMatchObject({ all_income: info[field], list: { length: rows } })
})

test('a purchase through a work is a row of the bill, then balance, and nothing after a refund', async () => {
  const [{ balance }, { all_income }] = [purseOf(MAIN_CREATOR), await centre()]
  const { order_id, items } = buyThroughWork('10020')
  // The base reward of 5% times the multiplier of level 3, (9 + 3) / 10 = 1.2, makes 6%. A seed
  // that changes her level changes this factor too.
  const income = Math.round(items[0]!.actual_price * 0.06)
  expect((await bill(0)).list[0]).toMatchObject({ order_id, income, income_status: 1, buyer_name: '方格本' })

  // The order matters: goods are shipped, then received, and then the settlement period runs out,
  // after which the reward is in the balance.
  for (const step of ['ship', 'confirm', 'expire']) moveByHand('order', order_id, step)
  expect(purseOf(MAIN_CREATOR).balance).toBe(balance + income)
  expect(movementsOf(MAIN_CREATOR).at(-1)).toMatchObject({ amount: income, way: eIncomeWay.creation })

  moveByHand('order', order_id, 'refund')
  expect(purseOf(MAIN_CREATOR).balance).toBe(balance)
  // The refunded row stays in the bill with another status but counts as 0, so the total is back
  // to what it was before the purchase.
  expect(await bill(0)).toMatchObject({ all_income, list: { 0: { income_status: 3 } } })

  const notices = noticesOf(MAIN_CREATOR, eNewsType.earnings).filter(({ facts }) => facts.order_id === order_id)
  // Matching arrays must have the same length, so this also shows that the refund adds no further
  // earnings notice.
  expect(notices.map(({ facts }) => facts)).toMatchObject([2, 1].map((status) => ({ status, money: income })))
})

test('her own purchase and visit earn nothing, and a reader pays coins once a day', async () => {
  const { gold } = purseOf(MAIN_CREATOR)
  buyThroughWork(MAIN_CREATOR)
  const visit = { page_id: 't1951', page_type: 1, share_user_id: '10003', item_id: '' }
  // Three visits, one payment: the first is the author's own, and the third repeats the second
  // reader on the same day.
  for (const phone of [PARENT, '13800000020', '13800000020']) await send('cmdbrowseShare', visit, await signIn(phone))
  expect((await bill(0)).list).toHaveLength(45)
  expect(purseOf(MAIN_CREATOR).gold).toBe(gold + 5)
})

test('a reader, a forward and a new user who came by a work all count for its author', async () => {
  const before = await centre()
  const distributor = await signIn('13800000003')
  // The author and one other reader open the thread, yet the reads below rise by one only.
  for (const reader of [token, distributor]) await send('viewThread', { threadId: 't1951' }, reader)
  await send('cmdMarketShareRecord', { item_id: '1003', page_id: 't1951', page_type: 1, extra: {} }, distributor)
  for (const name of ['shareArticle', 'forwardArticle'] as const)
    await send(name, { id: 't1951', type: 1 }, distributor)
  // The invitation names the work and comes before the login with the same number, so that the
  // registration is credited to the work's author.
  await send('cmdInviteDownload', { activity_id: '', phone: '13911112222', user_id: '10003', page_id: 't1951' })
  await send('userOneClickLogin', { token: '13911112222', channel: 1, attribution: 0 })

  // The three forwards are the recorded goods share, shareArticle and forwardArticle, one each.
  expect(await centre()).toMatchObject({ pv: before.pv + 1, repost_count: before.repost_count + 3 })
  expect((await bill(1)).list[0]).toMatchObject({ is_creator_invite_new: 1, gold_income: 50 })
})

test('the introduction comes once, and each page clears its own marks', async () => {
  expect(await centre()).toMatchObject({ first_open: 0, prompt_creator_levle: 1 })
  await send('getCreatorReferBill', {}, token)
  // Only the cash bill is opened, so its mark goes while the one on the coins has to remain.
  await bill(0)
  const after = await centre()
  expect(after).toMatchObject({ first_open: 1, prompt_creator_levle: 0, prompt_creator_balance_ts: 0 })
  expect(after.prompt_creator_gold_ts).toBeGreaterThan(0)
})
