import { command } from '../../src/core/server/command.ts'
import { listOf, text } from '../../src/kit/check.ts'
import { isCast } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { goods } from './goods.ts'

const DAY = 86_400
const inDays = (days: number) => Math.floor(Date.now() / 1000) + days * DAY

interface Coupon {
  id: string
  name: string
  /** Both in yuan */
  value: number
  use_limit: number
  /** 0 unused, 1 used, 2 expired */
  status: 0 | 1 | 2
  is_valid: 0 | 1
  /** 0 valid from begin_time to end_time, 1 without a date */
  time_limit: 0 | 1
  begin_time: number
  end_time: number
  /** 0 any goods, 1 the goods and 2 the supplier that item_scope names */
  item_limit: 0 | 1 | 2
  item_scope: string
}

const coupon = (id: string, name: string, value: number, use_limit: number, more: Partial<Coupon> = {}): Coupon => ({
  id,
  name,
  value,
  use_limit,
  status: 0,
  is_valid: 1,
  time_limit: 0,
  begin_time: inDays(-3),
  end_time: inDays(27),
  item_limit: 0,
  item_scope: '',
  ...more,
})

/** What a new user gets, in yuan */
export const NEW_USER_COUPON = 10

/** Money in fen; the my_ fields hold what came in since the last look. */
const newWallet = () => ({
  balance: 0,
  my_balance: 0,
  gold: 100,
  my_gold: 100,
  coupons: [coupon('c0', '新人见面礼', NEW_USER_COUPON, 0)],
})

/** Everybody's sums differ. */
const usedWallet = (uid: string) => ({
  balance: 121_350 + (Number(uid) % 10_000) * 7300,
  my_balance: 1250,
  gold: 2560 + (Number(uid) % 10_000) * 120,
  my_gold: 60,
  coupons: [
    coupon('c1', '新年好物通用券', 20, 199),
    coupon('c2', '绘本专享券', 15, 99, { item_limit: 1, item_scope: '1002' }),
    coupon('c3', '启明文具满减券', 10, 69, { item_limit: 2, item_scope: 's2' }),
    coupon('c4', '春节出行券', 30, 299, { begin_time: inDays(9), end_time: inDays(39) }),
    coupon('c5', '老朋友回归券', 5, 0, { time_limit: 1 }),
    coupon('c6', '双十一返场券', 50, 399, { status: 1, begin_time: inDays(-50), end_time: inDays(-20) }),
    coupon('c7', '开学季书包券', 40, 268, { status: 2, begin_time: inDays(-120), end_time: inDays(-90) }),
  ],
})

const wallets = keptByUser('wallets', (uid) => (isCast(uid) ? usedWallet(uid) : newWallet()))

/** The figures of a wallet as a profile carries them. */
export function walletOf(uid: string) {
  const { coupons, ...money } = wallets(uid)
  const usable = coupons.filter((entry) => entry.status === 0).length
  return { ...money, new_balance: 0, new_gold: 0, my_coupon: Number(usable > 0), count_coupon: usable }
}

/** Pays so many fen, unless the user has less. */
export function takeFromBalance(uid: string, amount: number): boolean {
  const wallet = wallets(uid)
  const isEnough = amount >= 0 && amount <= wallet.balance
  if (isEnough) wallet.balance -= amount
  return isEnough
}

on(command.getMyCoupons, { auth: 1 }, ({ user }) => {
  const { coupons, gold, balance } = wallets(user.uid)
  return { list: coupons, gold, yuanbao: 0, balance }
})

on(command.getShopItemDetailList, { takes: { list: listOf(text) } }, ({ data }) => ({
  list: goods
    .filter(({ id }) => data.list.includes(id))
    .map((entry) => ({ ...entry, store_list: entry.store.store_list })),
}))

const ORDERS: Record<string, { unpaid: number; sent: number; unreviewed: number; afterSale: number }> = {
  10001: { unpaid: 1, sent: 2, unreviewed: 3, afterSale: 1 },
}

export const orderCounts = (uid: string) => ORDERS[uid] ?? { unpaid: 0, sent: 0, unreviewed: 0, afterSale: 0 }

on(command.getShopOrderNum, { auth: 1 }, ({ user }) => {
  const { unpaid, sent, unreviewed } = orderCounts(user.uid)
  return {
    list: [
      { progress: 0, num: unpaid },
      { progress: 2, num: sent },
      { progress: 3, num: unreviewed },
    ],
  }
})
