import { eIncomeWay } from '../../../src/features/wallet/movements/records.ts'
import { text } from '../../../src/kit/check.ts'
import { now, startOfToday } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { onInvitationAccepted } from '../../sharing/invitations.ts'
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

function reward(author: string, visit: Visit, desc: string) {
  visitsOf(author).unshift(visit)
  changePurse(author, 'gold', coinsOf(visit), desc, eIncomeWay.creation)
}

// A shared work pays its author once for each visitor and day.
on('cmdbrowseShare', { takes: { page_id: text } }, ({ data, user }) => {
  const author = workById(data.page_id)?.by
  if (!author || author === user.uid) return
  if (visitsOf(author).some(({ visitor, ts }) => visitor === user.uid && ts >= startOfToday())) return
  reward(author, { visitor: user.uid, isNewUser: false, workId: data.page_id, ts: now() }, '作品被好友浏览')
})

onInvitationAccepted((_, { uid }, workId) => {
  const author = workById(workId)?.by
  if (author) reward(author, { visitor: uid, isNewUser: true, workId, ts: now() }, '作品带来新用户')
})
