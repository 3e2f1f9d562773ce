// @vitest-environment node
import { expect, test } from 'vitest'
import { giftBillOf } from '../activities/gifts.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

/**
 * The sign is built from the type, because the command wants both to fit the same channel.
 */
const figuresOf = async (type: number) => (await send('cmdGetExchangeInfo', { type, sign: `demo-${type}` })).body

test('a code counts for its own channel when it is entered, and again when its package is paid', async () => {
  // GIFT0007 is one of channel 2's codes, so channel 1 must not move.
  await send('cmdGiftCodeExchange', { code: 'GIFT0007' }, await signIn(PARENT))
  expect(await figuresOf(2)).toEqual({ exchange_num: 1, buy_num: 0 })
  giftBillOf('gift-10001')?.settle()
  expect(await figuresOf(2)).toEqual({ exchange_num: 1, buy_num: 1 })
  // 127 earlier people and one redemption from the demo's data make 128; that one isn't bought, so
  // 37 stays.
  expect(await figuresOf(1)).toEqual({ exchange_num: 128, buy_num: 37 })
})
