import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, optional, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'

const CHANNELS = [
  { type: 1, sign: 'demo-1', figures: { exchange_num: 128, buy_num: 37 } },
  { type: 2, sign: 'demo-2', figures: { exchange_num: 0, buy_num: 0 } },
]

on('cmdGetExchangeInfo', { takes: { type: number, sign: optional(text) } }, ({ data }) => {
  const channel = CHANNELS.find(({ type, sign }) => type === data.type && sign === data.sign)
  return channel?.figures ?? fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
})
