import { errorCode } from '../../src/core/server/errorCode.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { number } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { changePurse } from './purse.ts'

/** An order that buys balance. It stands in no list of orders. */
interface TopUp {
  uid: string
  pay_money: number
  progress: number
}

const topUps = kept('topUps', () => new Map<string, TopUp>())

export const topUpById = (id: string) => topUps().get(id)

/** The balance grows by what was paid, whatever the phone asked for. */
export function creditTopUp(topUp: TopUp) {
  topUp.progress = eOrderProgress.toShip
  changePurse(topUp.uid, 'balance', topUp.pay_money, '余额充值')
}

on('shopBuyBalance', { auth: 1, takes: { pay_money: number, balance: number } }, ({ data, user }) => {
  const { pay_money, balance } = data
  if (!Number.isInteger(pay_money) || pay_money <= 0) fail(errorCode.ERR_PAYMENT_NEGATIVE)
  if (balance !== pay_money) fail(errorCode.ERR_MONEY_NOT_EQUAL)
  const order_id = `b${topUps().size + 1}`
  topUps().set(order_id, { uid: user.uid, pay_money, progress: eOrderProgress.unpaid })
  return { order_id }
})
