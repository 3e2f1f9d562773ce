import { text } from '../../../src/kit/check.ts'
import { isBanned, isDistributor } from '../../distributor/members.ts'
import { MAIN_DISTRIBUTOR, seededCustomers } from '../../distributor/people.ts'
import { DAY, now, startOfToday } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { allGoods } from '../../mall/goods.ts'
import { changePurse } from '../../wallet/purse.ts'

/** The coins that one visit of a shared page has earned */
export interface CoinIncome {
  /** The visitor's uid; "" for one whom the server doesn't know */
  visitor: string
  /** What was browsed */
  title: string
  coins: number
  ts: number
}

export const COINS_OF_A_VISIT = 2

function seededVisits(): CoinIncome[] {
  const [customers, goods] = [seededCustomers(), allGoods()]
  return Array.from({ length: 25 }, (_, place) => ({
    visitor: place % 4 === 2 ? '' : (customers[place % customers.length]?.uid ?? ''),
    title: goods[(place * 3) % 16]?.title ?? '',
    coins: COINS_OF_A_VISIT,
    ts: now() - 90 - Math.round(place ** 1.5 * 0.37 * DAY),
  }))
}

/** A distributor's coins, the newest first */
export const coinIncomesOf = keptByUser('coinIncomes', (uid) => (uid === MAIN_DISTRIBUTOR ? seededVisits() : []))

export const coinsSince = (uid: string, instant: number) =>
  coinIncomesOf(uid).reduce((total, { coins, ts }) => total + (ts >= instant ? coins : 0), 0)

/** Pays once for each visitor and day. Unknown visitors can't be told apart, and so count as one. */
function rewardVisit(sharer: string, visitor: string) {
  if (!isDistributor(sharer) || isBanned(sharer) || visitor === sharer) return
  if (coinIncomesOf(sharer).some((earlier) => earlier.visitor === visitor && earlier.ts >= startOfToday())) return
  coinIncomesOf(sharer).unshift({ visitor, title: '您分享的内容', coins: COINS_OF_A_VISIT, ts: now() })
  changePurse(sharer, 'gold', COINS_OF_A_VISIT, '浏览收益')
}

on('shopShareBrowse', { takes: { share_uid: text } }, ({ data, user }) => rewardVisit(data.share_uid, user.uid))
