/*
 * Exercises the list of promotable goods through the same commands that a client sends. `query`
 * starts from filters meant to let everything through and overrides single ones, and `related`
 * asks for the details of one goods. The cases cover the filter bounds and types, the review mark,
 * the mark for new goods and the refusal of other users.
 */
import { expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { PromotionQuery } from '../../src/features/promotion/goods/commands.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

const DISTRIBUTOR = '13800000003'
const RANGES = { price_start: 0, price_end: 500, earning_start: 0, earning_end: 50 }
/**
 * Type 0 matches no case of the type filter and so keeps all types. The sort must be a known one,
 * or the command refuses the query. The large page keeps the list from being cut.
 */
const ALL = { type: 0, big_cate: '', keyword: '', sort: 1, ...RANGES, anchor: '', page_size: 1000 }

const query = async (changes: Partial<PromotionQuery> = {}) =>
  (await send('cmdMarketPromotionItemQuery', { ...ALL, ...changes }, await signIn(DISTRIBUTOR))).body
const related = async (item_id: string, token: string) =>
  (await send('marketPromotionDetail', { item_id, keyword: '', anchor: '', page_size: 10 }, token)).body

// The wide query proves that the default bounds drop nothing, as the three typed queries still use
// them. Their ids are joined without removing duplicates, so a goods of two types fails the
// comparison just as one of no type does.
test('every goods lies within the bounds and is of one type', async () => {
  const all = (await query({ price_end: 1e6, earning_end: 1e6 })).list.map(({ id }) => id)
  const types = await Promise.all([1, 2, 3].map((type) => query({ type })))
  for (const { list } of types) expect(list).not.toEqual([])
  expect(types.flatMap(({ list }) => list.map(({ id }) => id)).sort()).toEqual(all.sort())
})

test('a goods is marked as reviewed exactly when it has entries', async () => {
  const token = await signIn(DISTRIBUTOR)
  for (const { id, has_comment } of (await query()).list) {
    expect((await related(id, token)).list.length > 0, id).toBe(has_comment === 1)
  }
})

// Querying leaves the time of the last look alone, so `hasNew` can be asked repeatedly; the prompt
// command alone moves it here.
test('a look ends the new marks', async () => {
  const hasNew = async () => query().then(({ list, prompt_ts }) => list.some(({ ts }) => ts > prompt_ts))
  expect(await hasNew()).toBe(true)
  await send('cmdPromptDistributorPromotion', {}, await signIn(DISTRIBUTOR))
  expect(await hasNew()).toBe(false)
})

// The detail command answers everybody, with an earning of 0 here, while the two commands behind
// the membership check refuse.
test('others than distributors learn of no commission', async () => {
  const token = await signIn(PARENT)
  expect(await related('1001', token)).toMatchObject({ earning: 0, list: [] })
  expect((await send('cmdMarketPromotionItemQuery', ALL, token)).retcode).toBe(errorCode.ERR_NOT_DISTRIBUTOR)
  expect((await send('cmdQueryItemCommssionRules', { item_id: '1001' }, token)).retcode).toBe(
    errorCode.ERR_NOT_DISTRIBUTOR,
  )
})
