/*
 * Tests the customer and order commands through signed-in sessions, as the app would send them.
 * They cover who may read what, the rules for invitations, and which figures of the order list
 * follow the filter. They lean on the seeded accounts and orders, whose state is reset before each
 * test.
 */
import { beforeEach, expect, test } from 'vitest'
import { sum } from '../../../src/core/format/numbers.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { unread } from '../../people/notices/store.ts'

const DISTRIBUTOR = '13800000003'
const ALL = { anchor: '', page_size: 100 }
const ORDERS = { ...ALL, key_word: '', ts_type: -1, ts: [], status: -1, buyer_id: '' }

// The first test ends up inviting 30101. Without the reset, the second would meet that cool-down
// at its first invitation.
beforeEach(forgetEverything)

test('nobody reads the customers, orders or records of another', async () => {
  // The order id comes from the distributor's own list, so the refusals below concern an order
  // that exists.
  const { body } = await send('cmdMyDistributorFilter', ORDERS, await signIn(DISTRIBUTOR))
  async function codesFor(phone: string) {
    const token = await signIn(phone)
    const replies = await Promise.all([
      send('cmdShopDisCustomerDetail', { uid: '30101', ...ALL }, token),
      send('cmdShopInviteBecomeDis', { uid: '30101' }, token),
      send('cmdDistributorRrderDetails', { order_id: body.list[0]?.order_id ?? '' }, token),
      send('cmdMarketShareRecordDetail', { id: 'p1', is_pay: 0, type: 0, ...ALL }, token),
    ])
    return replies.map(({ retcode }) => retcode)
  }
  const { ERR_NOT_MY_CUSTOMER: NOT_HERS, ERR_TARGET_NOT_EXISTS: UNKNOWN, ERR_NOT_DISTRIBUTOR } = errorCode
  // Another distributor is told that the customer isn't hers, but for orders and share records
  // only that the target doesn't exist. An account that is no distributor fails earlier, with one
  // code for all four.
  expect(await codesFor('13800000011')).toEqual([NOT_HERS, NOT_HERS, UNKNOWN, UNKNOWN])
  expect(await codesFor(PARENT)).toEqual(Array(4).fill(ERR_NOT_DISTRIBUTOR))
  expect(await codesFor(DISTRIBUTOR)).toEqual([0, 0, 0, 0])
})

test('a customer is invited from 99 yuan on, once an hour, and gets a notice', async () => {
  const token = await signIn(DISTRIBUTOR)
  const invite = async (uid: string) => (await send('cmdShopInviteBecomeDis', { uid }, token)).retcode
  // Compared by difference, so that notices already waiting don't matter.
  const notices = unread('30101')
  expect(await invite('30111')).toBe(errorCode.ERR_COST_MONEY_NO_ENOUGH)
  // The elements are awaited one after the other, so the second invitation surely meets the
  // cool-down of the first.
  expect([await invite('30101'), await invite('30101')]).toEqual([0, errorCode.ERR_DISTRIBUTOR_INVITE_CD_WAIT])
  expect(unread('30101')).toBe(notices + 1)
})

test('the totals of the orders follow the filter, and the counts of the tabs stay', async () => {
  const token = await signIn(DISTRIBUTOR)
  const ask = async (filter: object) => (await send('cmdMyDistributorFilter', { ...ORDERS, ...filter }, token)).body
  // The range [1, 2] is sent without the custom type and must be ignored: `total_count` still
  // equals the unfiltered `count_error`.
  const [all, abnormal] = [await ask({}), await ask({ status: 3, ts: [1, 2] })]
  expect(new Set(all.list.map(({ status }) => status))).toEqual(new Set([0, 1, 2, 3, 4]))
  expect(abnormal).toMatchObject({
    total_count: all.count_error,
    total_income: sum(abnormal.list.map(({ self_income_sum }) => self_income_sum)),
    count_finish: all.count_finish,
  })
  // Type 4 makes the same range count, and no order was created in those two seconds of 1970.
  expect((await ask({ ts_type: 4, ts: [1, 2] })).list).toEqual([])
})
