/*
 * Tests that a team member's detail opens only for her inviter, with the phone masked, and that
 * two separate ways of adding up a distributor's income agree.
 */
import { expect, test } from 'vitest'
import { sumOf } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

const detailFor = async (phone: string) =>
  send('getDirectDistributorDetail', { directly_uid: '30001', anchor: '', page_size: 20 }, await signIn(phone))

test("only a member's own inviter reads her detail, and not her whole number", async () => {
  expect((await detailFor('13800000003')).body.phone).toBe('137****0001')
  expect((await detailFor('13800000011')).retcode).toBe(errorCode.ERR_NOT_MY_DIRECT_DISTRIBUTOR)
  expect((await detailFor(PARENT)).retcode).toBe(errorCode.ERR_NOT_DISTRIBUTOR)
})

test("the goods that a distributor has sold add up to her orders' income", async () => {
  const session = await signIn('13700000004')
  const { list } = (await send('getGoodsProfitList', {}, session)).body
  // The page size of 10 doesn't limit the comparison, since `total_income` is summed over all the
  // matching orders before paging.
  const all = { key_word: '', ts_type: -1, ts: [], status: -1, anchor: '', page_size: 10, buyer_id: '' }
  const { total_income } = (await send('cmdMyDistributorFilter', all, session)).body
  // Guards against an empty ledger, where 0 would equal 0 and prove nothing.
  expect(total_income).toBeGreaterThan(0)
  expect(sumOf(list, ({ income }) => income)).toBe(total_income)
})
