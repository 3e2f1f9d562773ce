/*
 * Turns rows of the ledger into the answers behind a distributor's income screens, for cash and
 * for coins. Cash rows are joined with the sale that earned them, while coin rows come from the
 * visits to shared pages. Each command first checks that the user is a distributor, then reads her
 * rows, newest first, and sums or pages them. Nothing here changes an amount or a status.
 */
import { sum } from '../../src/core/format/numbers.ts'
import {
  type ClaimWindow,
  eIncomeFilter,
  eIncomeStatus,
  eIncomeType,
  type IncomeRecord,
} from '../../src/features/promotion/income/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { userById } from '../account/users.ts'
import { promptTime } from '../distributor/looks.ts'
import { requireMember } from '../distributor/members.ts'
import { DAY, now } from '../frame/clock.ts'
import { on } from '../frame/commands.ts'
import { numberedPage, pageOf } from '../frame/paging.ts'
import { REFUND_UNDER_WAY } from '../orders/records.ts'
import { blocksOf } from '../reading/blocks.ts'
import { COINS_OF_A_VISIT, type CoinIncome, coinIncomesOf, coinsSince } from './ledger/coins.ts'
import { type Income, incomesOf, saleOf, settlementTime, sumsOf, waitsForNextMonth } from './ledger/ledger.ts'
import { SETTLEMENT_DAYS } from './ledger/records.ts'

const flag = (isSet: boolean) => (isSet ? 1 : 0)

/** What a distributor's and a creator's row have in common */
export function settlementRecord(income: Income): IncomeRecord {
  // `saleOf` throws if the order lacks the row's line, so a broken row fails the whole request
  // instead of showing blanks.
  const { order, item } = saleOf(income)
  return {
    _id: income.id,
    order_id: order.order_id,
    income: income.amount,
    income_status: income.status,
    is_refunding: flag(REFUND_UNDER_WAY.includes(item.refund_status ?? 0)),
    progress: order.progress,
    is_auto: flag(income.type !== eIncomeType.serviceBonus),
    finish_ts: income.paidAt || settlementTime(order),
    settlement_day: SETTLEMENT_DAYS,
    examine: flag(waitsForNextMonth(income)),
  }
}

/**
 * The source is the buyer for a commission but the seller for a service bonus, so the name and
 * portrait shown differ in kind. Both stay undefined if that user isn't found. The total price
 * adds the part paid from the balance to the money paid.
 */
function cashRecord(income: Income): IncomeRecord {
  const { order, item } = saleOf(income)
  const source = userById(income.source)
  return {
    ...settlementRecord(income),
    income_type: income.type,
    uid: income.source,
    user_name: source?.name,
    user_icon: source?.portrait,
    is_buy: flag(income.type !== eIncomeType.serviceBonus),
    item_name: item.title,
    item_price: item.price,
    total_item_count: sum(order.items.map(({ num }) => num)),
    total_price: order.pay_money + order.balance,
    pay_time: income.ts,
  }
}

on('distributorIncomeInfo', {}, ({ user }) => {
  const { uid } = requireMember(user)
  // Refunded rows count for nothing in these sums, and paid ones count for 30 days after payment.
  // The total is the sum of the other three figures.
  const { total, toSettle, underReview, paidLately } = sumsOf(incomesOf(uid))
  return {
    total_income: total,
    not_finish_income: toSettle,
    pending_income: underReview,
    finish_income: paidLately,
    is_pending: flag(underReview > 0),
    prompt_ts: promptTime(uid, 'cash', true),
  }
})

const STATUS_OF_FILTER: Partial<Record<number, number>> = {
  [eIncomeFilter.be_settled]: eIncomeStatus.beSettled,
  [eIncomeFilter.settled]: eIncomeStatus.settled,
  [eIncomeFilter.examine]: eIncomeStatus.examine,
}

/** The demo takes claims all through the month. */
export function claimWindow(): ClaimWindow {
  const today = new Date()
  // Day 0 of the next month is the last day of this one: in February 2024 the call is `new
  // Date(2024, 2, 0)`, which gives the 29th. December works too, as month 12 rolls over into
  // January.
  return { begin_date: 1, end_date: new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate(), is_apply: 1 }
}

on(
  'distributorIncomeFilter',
  { takes: { anchor: text, page_size: number, filter: number, target_order: text } },
  ({ data: { anchor, page_size, filter, target_order }, user }) => {
    const wanted = STATUS_OF_FILTER[filter]
    // A filter that isn't in the table leaves `wanted` undefined, and each status is then compared
    // with itself, which keeps every row.
    const incomes = incomesOf(requireMember(user).uid).filter(({ status }) => status === (wanted ?? status))
    // The place is looked up in the filtered list, the same one that is paged, and is -1 when the
    // order isn't in it.
    const target = incomes.findIndex(({ orderId }) => orderId === target_order)
    return { ...numberedPage(incomes.map(cashRecord), anchor, page_size, target), ...claimWindow() }
  },
)

/**
 * The coins for a visit come from the constant that the reward uses, so the text follows it. The
 * other figures are plain text and must be kept in step by hand.
 */
const GOLD_RULES = `好友打开您分享的内容，您就能获得金币。
# 怎样计算
- 每位好友的浏览可得${COINS_OF_A_VISIT}金币
- 同一位好友每天只计一次
- 自己的浏览不计入
# 怎样使用
金币即时到账，购物时100金币可抵1元。`

/**
 * A visitor who is unknown, or whose level is 0 or unset, is shown as an anonymous one, without
 * uid, name or portrait.
 */
function goldRecord({ visitor, title, coins, ts }: CoinIncome) {
  const user = userById(visitor)
  const gold = { title, ts, income: coins }
  if (!user?.level) return { ...gold, is_visitor: 1 as const }
  return { ...gold, browse_uid: user.uid, browse_uname: user.name, browse_uicon: user.portrait }
}

// The sum of 30 days covers all her coins in that time, not just the page. The flag given to
// `promptTime` is true only for a request without an anchor, that is for the first page.
on('distributorGoldIncomeDetail', { takes: { limit: number, anchor: text } }, ({ data, user }) => {
  const { uid } = requireMember(user)
  const { entries, anchor } = pageOf(coinIncomesOf(uid), data.anchor, data.limit)
  return {
    thirty_days_gold_income: coinsSince(uid, now() - 30 * DAY),
    income_list: entries.map(goldRecord),
    rules: JSON.stringify(blocksOf({ text: GOLD_RULES })),
    prompt_ts: promptTime(uid, 'gold', !data.anchor),
    anchor,
  }
})
