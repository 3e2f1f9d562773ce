/*
 * Checks the gift package through its commands, from exchanging a code to getting an order. The
 * stores are emptied after each test, so the codes can be used again.
 */
import { afterEach, expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

afterEach(forgetEverything)

const exchange = async (token: string, code: string) => (await send('cmdGiftCodeExchange', { code }, token)).retcode
const buy = (token: string, pay_money = 39_900) => send('cmdFiftBuy', { gift_id: 'school-start', pay_money }, token)

test('a code serves one user with a bound phone, and a user gets one package', async () => {
  const token = await signIn(PARENT)
  // The refused try must not use up the code, which the next line exchanges.
  expect(await exchange(await signIn('13800000002'), 'GIFT0001')).toBe(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW)
  expect(await exchange(token, 'GIFT0001')).toBe(errorCode.OK)
  expect(await exchange(token, 'GIFT0002')).toBe(errorCode.ERR_CONVERSION_BUY_OUT)
  expect(await exchange(await signIn('13800000003'), 'GIFT0001')).toBe(errorCode.ERR_CONVERSION_CODE_USED)
})

test("a package has one order, at the server's price and only in time", async () => {
  const token = await signIn(PARENT)
  await exchange(token, 'GIFT0001')
  expect((await buy(token, 1)).retcode).toBe(errorCode.ERR_MONEY_NOT_EQUAL)
  // Buying twice gives one order id.
  expect((await buy(token)).body.order_id).toBe((await buy(token)).body.order_id)
  // This user never exchanges a code here: the seeded redemption, nine days old, is what has run
  // out.
  expect((await buy(await signIn('13800000007'))).retcode).toBe(errorCode.ERR_CONVERSION_PAST_OUT_CONVERSION)
})
