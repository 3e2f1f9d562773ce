/*
 * Answers a distributor's requests about the people she invited, and about what each of the goods
 * has earned her. Team rows join a member's record with her account and with the service bonuses
 * that she brought her inviter. Commands that name a member go through `ownMember` first, then
 * build the same row with `directDistributor`. Nothing is stored here: the sums are taken from the
 * ledger on each request.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { GoodsProfit } from '../../src/features/distributor/commands.ts'
import type { DirectDistributor } from '../../src/features/distributor/records.ts'
import { eIncomeType } from '../../src/features/promotion/income/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { maskedPhone, type User, userById } from '../account/users.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { amountOf, type Income, incomesOf, saleOf, sumsOf } from '../promotion/ledger/ledger.ts'
import { promptTime } from './looks.ts'
import { levelOf, type Member, memberOf, requireMember, teamOf } from './members.ts'

/**
 * Reads the inviter's ledger, not the member's own: the bonus belongs to the inviter, and `source`
 * names the member who caused it.
 */
const bonusesFrom = ({ uid, inviter }: Member) =>
  incomesOf(inviter).filter(({ type, source }) => type === eIncomeType.serviceBonus && source === uid)

function directDistributor(member: Member): DirectDistributor {
  const { uid, portrait, name, phone } = userById(member.uid) ?? fail(errorCode.ERR_NOT_FOUND_USER)
  return {
    uid,
    icon: portrait,
    name,
    level: levelOf(uid),
    phone: maskedPhone(phone),
    join_time: member.since,
    income_of_30_day: sumsOf(bonusesFrom(member)).total,
  }
}

/**
 * An unknown uid gives no member, hence no inviter that could match, and is refused with the same
 * code as a member of another team.
 */
function ownMember(user: User, uid: string): Member {
  const member = memberOf(uid)
  return member?.inviter === requireMember(user).uid ? member : fail(errorCode.ERR_NOT_MY_DIRECT_DISTRIBUTOR)
}

const orderRow = (bonus: Income) => ({
  item_name: saleOf(bonus).item.title,
  order_time: bonus.ts,
  income: amountOf([bonus]),
  status: bonus.status,
})

on('getDistributorList', {}, ({ user }) => ({ list: teamOf(requireMember(user).uid).map(directDistributor) }))

on('getDistributorDetail', { takes: { distributor_id: text } }, ({ data, user }) =>
  directDistributor(ownMember(user, data.distributor_id)),
)

// Adds up the caller's incomes by `item_id`: incomes of 300 and 200 from the same item end as one
// row of 500. The name is that of the last income read. The highest income comes first.
on('getGoodsProfitList', {}, ({ user }) => {
  const profits = new Map<string, GoodsProfit>()
  for (const income of incomesOf(requireMember(user).uid)) {
    const { item, share } = saleOf(income)
    const earlier = profits.get(share.item_id)?.income ?? 0
    const profit = { item_id: share.item_id, item_name: item.title, income: earlier + amountOf([income]) }
    profits.set(share.item_id, profit)
  }
  return { list: [...profits.values()].sort((one, other) => other.income - one.income) }
})

on('getDirectDistributorList', { takes: { anchor: text, page_size: number } }, ({ data, user }) => {
  const { uid } = requireMember(user)
  // Pages the members before the rows are built, so accounts and bonuses are looked up only for
  // those on the page.
  const { entries, anchor } = pageOf(teamOf(uid), data.anchor, data.page_size)
  const prompt_ts = promptTime(uid, 'team', !data.anchor)
  return { list: entries.map(directDistributor), anchor, level: levelOf(uid), prompt_ts }
})

on(
  'getDirectDistributorDetail',
  { takes: { directly_uid: text, anchor: text, page_size: number } },
  ({ data, user }) => {
    // Must come before the bonuses are read, as `directly_uid` is whatever the app sent.
    const member = ownMember(user, data.directly_uid)
    const { entries, anchor } = pageOf(bonusesFrom(member), data.anchor, data.page_size)
    return { ...directDistributor(member), list: entries.map(orderRow), anchor }
  },
)
