import { eIncomeWay } from '../../../src/features/wallet/movements/records.ts'
import { text } from '../../../src/kit/check.ts'
import { now, startOfToday } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { changePurse } from '../purse.ts'
import { creatorVisits, MAIN_CREATOR } from './seeds.ts'
import { workById } from './works.ts'

export const COINS = { visit: 5, newUser: 50 }

export interface Visit {
  /** A uid; "" for one whom the server doesn't know */
  visitor: string
  /** The visitor went on to install the app and register. */
  isNewUser: boolean
  workId: string
  ts: number
}

export const coinsOf = ({ isNewUser }: Visit) => (isNewUser ? COINS.newUser : COINS.visit)

/** The visits that have earned a creator coins, the newest first */
export const visitsOf = keptByUser('creatorVisits', (uid): Visit[] =>
  uid === MAIN_CREATOR ? creatorVisits.map(({ ago, ...visit }) => ({ ...visit, ts: now() - ago })) : [],
)

// A shared work pays its author once for each visitor and day.
on('cmdbrowseShare', { takes: { page_id: text } }, ({ data, user }) => {
  const author = workById(data.page_id)?.by
  if (!author || author === user.uid) return
  if (visitsOf(author).some(({ visitor, ts }) => visitor === user.uid && ts >= startOfToday())) return
  visitsOf(author).unshift({ visitor: user.uid, isNewUser: false, workId: data.page_id, ts: now() })
  changePurse(author, 'gold', COINS.visit, '作品被好友浏览', eIncomeWay.creation)
})
