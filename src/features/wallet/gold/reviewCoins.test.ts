/*
 * Checks the estimate of review coins against the demo parameters, so the expected sums follow
 * those when they change.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { parameters } from '../../../../demo/core/tables/parameters'
import { estimateReviewCoins } from './reviewCoins'

/**
 * The parameter is in yuan and `pay_money` in fen, hence the factor 100.
 */
const threshold = parameters.LARGE_ORDER_YUAN * 100
const small = parameters.SMALL_ORDER_TEXT_COINS + parameters.SMALL_ORDER_PICTURE_COINS
const large = parameters.LARGE_ORDER_TEXT_COINS + parameters.LARGE_ORDER_PICTURE_COINS

test('each order counts once, and is large from the threshold on; a failure is no estimate', async () => {
  actAs()
  // Exactly at the threshold is large; one fen less, and an order of 0, are small. That makes one
  // large and two small rewards.
  const list = [{ pay_money: threshold }, { pay_money: threshold - 1 }, { pay_money: 0 }]
  const server = fakeServer({ getShopOrders: { list } })
  expect(await estimateReviewCoins()).toBe(large + 2 * small)
  server.answer({ getShopOrders: offline })
  expect(await estimateReviewCoins()).toBeUndefined()
})
