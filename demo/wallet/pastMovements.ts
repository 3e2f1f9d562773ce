/*
 * Invents a history of movements that adds up to each user's seeded purse, for balance and gold
 * alike. Cast members get 24 entries from the rounds, and one oldest entry takes up the
 * difference; others get that entry alone.
 */
import { eIncomeWay } from '../../src/features/wallet/movements/records.ts'
import { isCast, userById } from '../account/users.ts'
import { HOUR, now } from '../frame/clock.ts'
import { keptByUser } from '../frame/store.ts'
import { type Movement, seededPurse } from './purse.ts'

type Entry = [desc: string, amount: number, way?: number]

const ENTRIES = 24
const { distribution, creation, other } = eIncomeWay

/** The newest first; each list is gone through until there are enough entries. */
const ROUNDS: Record<Movement['kind'], Entry[]> = {
  balance: [
    ['回答被采纳，获得悬赏', 1250],
    ['购物抵扣', -3600],
    ['创作收益', 2380, creation],
    ['好友分享返现', 800, distribution],
    ['提问悬赏', -1000],
    ['订单退款', 3980],
    ['创作收益', 5640, creation],
    ['购物抵扣', -5900],
  ],
  gold: [
    ['评价商品奖励', 60],
    ['购物奖励', 26],
    ['购物抵扣', -300],
    ['邀请好友注册', 200],
    ['作品被好友浏览', 12],
    ['购物奖励', 39],
  ],
}

const FIRST_ENTRY = { balance: '余额充值', gold: '新人注册奖励' }

function pastOf(uid: string, kind: Movement['kind']): Movement[] {
  const round = ROUNDS[kind]
  const later = Array.from({ length: isCast(uid) ? ENTRIES : 0 }, (_, place): Entry => {
    const [desc, amount, way] = round[place % round.length]!
    // Each repetition of the list grows by a quarter, so amounts don't simply recur: 1250 becomes
    // 1563 in the second round and 1875 in the third.
    const growth = 1 + Math.floor(place / round.length) / 4
    return [desc, Math.round(amount * growth), way]
  })
  // The 24 balance entries add up to 13,313, so a seeded balance of 20,000 leaves 6,687 for the
  // oldest entry. If nothing is left, that entry is omitted.
  const rest = later.reduce((left, [, amount]) => left - amount, seededPurse(uid)[kind])
  const entries: Entry[] = rest ? [...later, [FIRST_ENTRY[kind], rest]] : later
  const newest = userById(uid)?.registeredAt ?? now() - 2 * HOUR
  // Entries without a `way` get `other`. Each place lies 53.4 hours before the previous one, which
  // keeps the list newest first.
  return entries.map(([desc, amount, way = other], place) => {
    return { kind, desc, amount, way, ts: newest - Math.round(place * 53.4 * HOUR) }
  })
}

/** What led to the seeded purse, the newest first. The oldest entry makes the sum come out. */
export const pastMovementsOf = keptByUser('pastMovements', (uid) => ({
  balance: pastOf(uid, 'balance'),
  gold: pastOf(uid, 'gold'),
}))
