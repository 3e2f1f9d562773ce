/*
 * Answers a distributor's requests about her customers: the list, one customer's detail with the
 * incomes she brought, and the invitation to become a distributor. Both the list and the single
 * lookups build their rows in `customerOf`, which gathers account, orders, spending and ledger
 * afresh on each call. Requests that name a customer go through `ownCustomer` first, so a uid from
 * the client is checked before its data leaves. The one state written here is the map of
 * cool-downs, which the invitation sets and the rows read back as `countdown`.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import {
  COST_TO_BE_INVITED,
  type CustomerAssess,
  type DistributorCustomer,
} from '../../../src/features/distributor/customers/records.ts'
import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { eNoticeOffer } from '../../../src/features/people/notices/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { maskedPhone, type User, userById } from '../../account/users.ts'
import { DAY, HOUR, now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { kept } from '../../frame/store.ts'
import { ordersOf } from '../../orders/orders.ts'
import { leaveSystemNotice } from '../../people/notices/causes.ts'
import { amountOf, incomesOf, saleOf, salesOf, sumsOf } from '../../promotion/ledger/ledger.ts'
import { customersOf, distributorOf } from '../bindings.ts'
import { spentBy } from '../experience.ts'
import { promptTime } from '../looks.ts'
import { isDistributor, levelOf, type Member, requireMember } from '../members.ts'
import { isWithin } from './times.ts'

/**
 * In seconds, like `now()`. The same value goes back to the app as `cd`.
 */
const COOL_DOWN = HOUR
const ASSESSMENT_PERIOD = 90 * DAY
/** In fen: the sales that each level asks for in a period */
const SALES_TARGETS = [0, 500_000, 1_000_000, 3_000_000]

/** When each customer may be invited again */
const coolDowns = kept('customerCoolDowns', () => new Map([['30103', now() + COOL_DOWN]]))
/**
 * A customer without an entry, or whose time has passed, gives a negative difference, which the
 * lower bound turns into 0.
 */
const secondsToWait = (uid: string) => Math.max(0, (coolDowns().get(uid) ?? 0) - now())

const incomesFrom = (uid: string) => incomesOf(distributorOf(uid)).filter(({ source }) => source === uid)

/**
 * The 0 in front of the spread gives a customer without orders a `last_pay_time` of 0 instead of
 * -Infinity. `can_invite` says only that she isn't a distributor yet; the amount spent and the
 * wait are checked when the invitation is sent.
 */
function customerOf(uid: string): DistributorCustomer {
  const { portrait, name, phone } = userById(uid) ?? fail(errorCode.ERR_NOT_FOUND_USER)
  return {
    ...{ uid, name, icon: portrait, phone: maskedPhone(phone) },
    last_pay_time: Math.max(0, ...ordersOf(uid).map(({ pay_time }) => pay_time)),
    total_cost: spentBy(uid),
    income_of_30_day: sumsOf(incomesFrom(uid)).total,
    countdown: secondsToWait(uid),
    can_invite: Number(!isDistributor(uid)),
  }
}

/** The periods follow each other from the day on which the distributor joined. */
function assessmentOf({ uid, since }: Member): CustomerAssess {
  // The remainder is the time already spent in the current period. Who joined 100 days ago is 10
  // days into her second period: it began 10 days ago and ends in 80.
  const start = now() - ((now() - since) % ASSESSMENT_PERIOD)
  const end = start + ASSESSMENT_PERIOD
  // A refunded sale doesn't count towards the target, even if it was paid within the period.
  const sales = salesOf(uid).filter(
    ({ pay_time, progress }) => pay_time >= start && progress !== eOrderProgress.refunded,
  )
  return {
    assess_date_range: [start, end],
    end_day: Math.ceil((end - now()) / DAY),
    sale_amount: sum(sales.map(({ pay_money, balance }) => pay_money + balance)),
    assess_amount: SALES_TARGETS[levelOf(uid)],
  }
}

/**
 * `requireMember` throws before the comparison is made, so a caller who is no distributor gets
 * that refusal and not ERR_NOT_MY_CUSTOMER.
 */
function ownCustomer(user: User, uid: string) {
  if (distributorOf(uid) !== requireMember(user).uid) fail(errorCode.ERR_NOT_MY_CUSTOMER)
  return customerOf(uid)
}

const PAGING = { anchor: text, page_size: number }

on('cmdShopDisCustomerList', { takes: { date_start: number, date_end: number, ...PAGING } }, ({ data, user }) => {
  const member = requireMember(user)
  const found = customersOf(user.uid)
    .map(({ uid }) => customerOf(uid))
    .filter(({ last_pay_time }) => isWithin(last_pay_time, [data.date_start, data.date_end]))
    .sort((one, other) => other.last_pay_time - one.last_pay_time)
  // Paging comes after the filter and the sort, so `total_num` counts all the matches and not just
  // this page.
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  const prompt_ts = promptTime(user.uid, 'customers', !data.anchor)
  return { customer_list: entries, anchor, total_num: found.length, prompt_ts, ...assessmentOf(member) }
})

on('cmdShopDisCustomerDetail', { takes: { uid: text, ...PAGING } }, ({ data, user }) => {
  const customer = ownCustomer(user, data.uid)
  const { entries, anchor } = pageOf(incomesFrom(data.uid), data.anchor, data.page_size)
  const list = entries.map((income) => ({
    item_name: saleOf(income).item.title,
    ts: income.ts,
    income_type: income.type,
    income_value: amountOf([income]),
    status: income.status,
  }))
  return { ...customer, list, anchor }
})

on('cmdShopInviteBecomeDis', { takes: { uid: text } }, ({ data, user }) => {
  const { uid, total_cost, countdown } = ownCustomer(user, data.uid)
  if (isDistributor(uid)) fail(errorCode.ERR_DISTRIBUTOR_PHONE_EXISTS)
  if (total_cost < COST_TO_BE_INVITED) fail(errorCode.ERR_COST_MONEY_NO_ENOUGH)
  if (countdown) fail(errorCode.ERR_DISTRIBUTOR_INVITE_CD_WAIT)
  // Set only after every check has passed, so a refused invitation starts no wait. A second try
  // ten minutes later finds a `countdown` of 3000 and is refused.
  coolDowns().set(uid, now() + COOL_DOWN)
  leaveSystemNotice(uid, ['fenxiao_message_invite', user.name, user.uid, { type: eNoticeOffer.invitation }])
  return { cd: COOL_DOWN }
})
