import { errorCode } from '../../src/core/server/errorCode.ts'
import type { DirectDistributor } from '../../src/features/distributor/records.ts'
import { eIncomeType } from '../../src/features/promotion/income/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { maskedPhone, userById } from '../account/users.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { amountOf, type Income, incomesOf, saleOf, sumsOf } from '../promotion/ledger/ledger.ts'
import { promptTime } from './looks.ts'
import { levelOf, type Member, memberOf, requireMember, teamOf } from './members.ts'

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

const orderRow = (bonus: Income) => ({
  item_name: saleOf(bonus).item.title,
  order_time: bonus.ts,
  income: amountOf([bonus]),
  status: bonus.status,
})

on('getDirectDistributorList', { takes: { anchor: text, page_size: number } }, ({ data, user }) => {
  const { uid } = requireMember(user)
  const { entries, anchor } = pageOf(teamOf(uid), data.anchor, data.page_size)
  const prompt_ts = promptTime(uid, 'team', !data.anchor)
  return { list: entries.map(directDistributor), anchor, level: levelOf(uid), prompt_ts }
})

on(
  'getDirectDistributorDetail',
  { takes: { directly_uid: text, anchor: text, page_size: number } },
  ({ data, user }) => {
    const { uid } = requireMember(user)
    const member = memberOf(data.directly_uid)
    if (member?.inviter !== uid) fail(errorCode.ERR_NOT_MY_DIRECT_DISTRIBUTOR)
    const { entries, anchor } = pageOf(bonusesFrom(member), data.anchor, data.page_size)
    return { ...directDistributor(member), list: entries.map(orderRow), anchor }
  },
)
