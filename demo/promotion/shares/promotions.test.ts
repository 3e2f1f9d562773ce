/*
 * Checks through the demo's commands when a promotion comes into being, whose views it counts and
 * who is won as a customer. The store is reset before each test, so none sees the visits of
 * another.
 */
import { beforeEach, expect, test } from 'vitest'
import { addUser, tokenFor } from '../../account/users.ts'
import { distributorOf } from '../../distributor/bindings.ts'
import { forgetEverything } from '../../frame/store.ts'
import { send, signIn } from '../../frame/testClient.ts'
import { promotionFigures, promotionsOf } from './promotions.ts'

const SHARER = { uid: '10009', phone: '13800000009' }
const GOODS = { item_id: '1001', page_id: '', page_type: 0 }
const LINK = { ...GOODS, share_uid: SHARER.uid }

beforeEach(forgetEverything)

test('a first visit makes the record, a share makes no second, and her own visits count for nothing', async () => {
  const [own, other] = [await signIn(SHARER.phone), await signIn('13800000008')]
  await send('cmdMarketShareView', LINK, other)
  await send('cmdMarketShareRecord', { ...GOODS, extra: {} }, own)
  await send('cmdMarketShareView', LINK, own)
  await send('cmdMarketShareView', LINK, other)
  // Of the three views two are by 10008. Matching an array also compares its length, which proves
  // that the share in between made no second record.
  expect(promotionsOf(SHARER.uid)).toMatchObject([{ visitors: [{ uid: '10008', views: 2 }] }])

  await send('cmdMarketShareRecord', { ...GOODS, extra: {} }, other)
  expect(promotionsOf('10008')).toEqual([])
})

test('only somebody who has just registered is won as a customer', async () => {
  // The level sets these two apart: without one, the command returns before it binds anybody.
  const [guest, newcomer] = [addUser({}), addUser({ level: 2 })]
  for (const token of [tokenFor(guest), tokenFor(newcomer), await signIn('13800000008')])
    await send('cmdMarketShareRegUser', LINK, token)
  expect([guest.uid, newcomer.uid, '10008'].map(distributorOf)).toEqual(['', SHARER.uid, ''])
  expect(promotionFigures(SHARER.uid).newUsers).toBe(1)
})
