/*
 * Checks that the views of a distributor's income agree with each other. `statements` reads her
 * cash rows and her orders in one session, and each case adds up the rows to compare them with a
 * figure that the server has summed.
 */
import { expect, test } from 'vitest'
import { sum } from '../../src/core/format/numbers.ts'
import { eIncomeStatus } from '../../src/features/promotion/income/records.ts'
import { send, signIn } from '../frame/testClient.ts'

/**
 * A page large enough to hold everything, since sums over a cut list would not match.
 */
const WHOLE = { anchor: '', page_size: 1000 }

async function statements() {
  const token = await signIn('13800000003')
  const cash = await send('distributorIncomeFilter', { ...WHOLE, filter: 0, target_order: '' }, token)
  const filter = { key_word: '', ts_type: -1, ts: [-1, -1], status: -1, buyer_id: '' }
  const orders = await send('cmdMyDistributorFilter', { ...WHOLE, ...filter }, token)
  return { token, rows: cash.body.list, orders: orders.body.list }
}

// The check for a non-empty list keeps the loop from passing without comparing anything. Refunded
// rows still carry their amount, so they are dropped before adding up.
test('an order has the same income among the orders and in the cash income', async () => {
  const { rows, orders } = await statements()
  expect(orders).not.toEqual([])
  for (const { order_id, self_income_sum } of orders) {
    const own = rows.filter((row) => row.order_id === order_id)
    const earned = own.filter(({ income_status }) => income_status !== eIncomeStatus.refuned)
    expect(sum(earned.map(({ income }) => income)), order_id).toBe(self_income_sum)
  }
})

// The claim splits the reviewed income into what is due now and what waits for next month. Neither
// part is compared alone, so the test holds on whatever day it runs.
test('what can be claimed now and next month is the income under review', async () => {
  const { token, rows } = await statements()
  const underReview = sum(rows.map((row) => (row.income_status === eIncomeStatus.examine ? row.income : 0)))
  const { apply_amount, last_amount } = (await send('shopIncomeApplyAmount', {}, token)).body
  const { pending_income } = (await send('distributorIncomeInfo', {}, token)).body
  expect([apply_amount + last_amount, pending_income]).toEqual([underReview, underReview])
})
