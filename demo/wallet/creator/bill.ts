/*
 * Answers a creator's request for her bill, either the cash from purchases or the coins from
 * visits. Rewards or visits become rows of one list, which is then cut to the page asked for. The
 * total comes from the same gains as the centre's, so neither the filter nor the paging changes
 * it.
 */
import { eIncomeStatus, type GoldIncomeRecord } from '../../../src/features/promotion/income/records.ts'
import type { CreatorBill } from '../../../src/features/wallet/creator/commands.ts'
import { eBillFilter, eCreatorIncome } from '../../../src/features/wallet/creator/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { userById } from '../../account/users.ts'
import { promptTime } from '../../distributor/looks.ts'
import { DAY } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { numberedPage } from '../../frame/paging.ts'
import { claimWindow, settlementRecord } from '../../promotion/income.ts'
import { type Income, rewardsOf, saleOf, settlementTime } from '../../promotion/ledger/ledger.ts'
import { SETTLEMENT_DAYS } from '../../promotion/ledger/records.ts'
import { billName, gainsOf, sumsOfGains } from './incomes.ts'
import { coinsOf, type Visit, visitsOf } from './visits.ts'
import { workById } from './works.ts'

const LATEST_RECEIPT_DAYS = 10

/**
 * A visitor may have no account; then name and icon are undefined. A work that can't be found
 * gives an empty title.
 */
function sourceOf(uid: string, workId: string) {
  const { name: buyer_name, portrait: icon } = userById(uid) ?? {}
  return { buyer_id: uid, buyer_name, icon, title: workById(workId)?.title ?? '' }
}

function cashRow(reward: Income) {
  const { order, share } = saleOf(reward)
  // An estimate for an order that is sent but has no settlement time yet: ten days for the
  // receipt, then the settlement days. Without a send_time there is no estimate either.
  const latest = order.send_time && order.send_time + (LATEST_RECEIPT_DAYS + SETTLEMENT_DAYS) * DAY
  const finish_ts = reward.paidAt || settlementTime(order) || latest
  return { ...settlementRecord(reward), ...sourceOf(reward.source, share.page_id), finish_ts, ts: reward.ts }
}

const goldRow = (visit: Visit): GoldIncomeRecord => ({
  ...sourceOf(visit.visitor, visit.workId),
  ts: visit.ts,
  gold_income: coinsOf(visit),
  is_visitor: userById(visit.visitor)?.level ? 0 : 1,
  is_creator_invite_new: visit.isNewUser ? 1 : 0,
})

/**
 * A filter without an entry here lets every reward through, since the handler then compares the
 * status with itself.
 */
const STATUS_OF_FILTER: Partial<Record<number, number>> = {
  [eBillFilter.be_settled]: eIncomeStatus.beSettled,
  [eBillFilter.settled]: eIncomeStatus.settled,
}

const takes = { limit: number, anchor: text, income_type: number, status_filter: number, income_id: text }

on('getCreatorBill', { auth: 2, takes }, ({ data, user: { uid } }) => {
  const { limit, anchor, income_type, status_filter, income_id } = data
  const rewards = rewardsOf(uid).filter(({ status }) => status === (STATUS_OF_FILTER[status_filter] ?? status))
  // The position among the filtered rewards, which is also the row's position in the cash list, as
  // mapping keeps the order. It is -1 if no reward has that id.
  const target = rewards.findIndex(({ id }) => id === income_id)
  const rows: CreatorBill['list'] =
    income_type === eCreatorIncome.cash ? rewards.map(cashRow) : visitsOf(uid).map(goldRow)
  // The look is passed to promptTime as a full one only for the first page of the unfiltered bill.
  return {
    ...numberedPage(rows, anchor, limit, target),
    ...claimWindow(),
    all_income: sumsOfGains(gainsOf(uid, income_type)).all_income,
    promot_ts: promptTime(uid, billName(income_type), status_filter === eBillFilter.all && !anchor),
  }
})
