/*
 * Answers how many people have entered a gift code of one channel and how many have bought, as a
 * fixed earlier figure plus a count of the present redemptions.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, optional, text } from '../../src/kit/check.ts'
import { allRedemptions } from '../activities/gifts.ts'
import { fail, on } from '../frame/commands.ts'

/** Each hands out some of the gift codes. `earlier` counts people from before the demo's own accounts. */
const CHANNELS = [
  { type: 1, sign: 'demo-1', codes: /^GIFT000[0-5]$/, earlier: { entered: 127, bought: 37 } },
  { type: 2, sign: 'demo-2', codes: /^GIFT000[6-9]$/, earlier: { entered: 0, bought: 0 } },
]

on('cmdGetExchangeInfo', { takes: { type: number, sign: optional(text) } }, ({ data }) => {
  // Type and sign must both fit, so a request without a sign fails too.
  const { codes, earlier } =
    CHANNELS.find(({ type, sign }) => type === data.type && sign === data.sign) ??
    fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
  // Buyers are counted among these, so a purchase counts only for the channel of its code.
  const entered = allRedemptions().filter(({ code }) => codes.test(code))
  return {
    exchange_num: earlier.entered + entered.length,
    buy_num: earlier.bought + entered.filter(({ isBought }) => isBought).length,
  }
})
