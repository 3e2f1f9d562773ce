/*
 * Turns an income notice into a list row and opens the page that belongs to it. Both rest on
 * isPaidOut, which sets the row's title and state and decides whether the income's age matters for
 * the page.
 */
import { DAY, unixNow } from '@/core/format/time'
import { eIncomeStatus, INCOME_STATE_LABELS } from '@/features/promotion'
import { push } from '@/kit/pages'
import { type IncomeNotice, notify_income_type } from '../records'

const { distributor, creator, activity_new, invite_friend, manage_banlance } = notify_income_type

/**
 * These kinds count as paid out whatever their status says.
 */
const PAID_AT_ONCE: unknown[] = [activity_new, invite_friend, manage_banlance]
const PREFIXES: Partial<Record<number, string>> = { [activity_new]: '新人任务-', [invite_friend]: '邀请好友-' }
const LONGEST_DESC = 34
/** For so many seconds the bills list an income that was paid out. */
const BILL_PERIOD = 30 * DAY

export const isPaidOut = ({ type, status }: Partial<IncomeNotice>) =>
  PAID_AT_ONCE.includes(type) || status === eIncomeStatus.settled

export function earningsRow(notice: IncomeNotice) {
  // Spreading splits the text by code points, so the cut cannot halve a surrogate pair.
  const letters = [...`${PREFIXES[notice.type] ?? ''}${notice.desc}`]
  return {
    ...notice,
    title: isPaidOut(notice) ? '收益到账通知' : '新收益',
    desc: letters.slice(0, LONGEST_DESC).join('') + (letters.length > LONGEST_DESC ? '...' : ''),
    icon: notice.type === distributor ? notice.icon : '',
    state: INCOME_STATE_LABELS[isPaidOut(notice) ? eIncomeStatus.settled : notice.status]?.text,
    wasOpened: false,
  }
}

export function goToEarningsDetail(notice: IncomeNotice) {
  // An income not yet paid out counts as on the bill at any age; a settled one of 31 days does
  // not.
  const isOnBill = !isPaidOut(notice) || notice.ts >= unixNow() - BILL_PERIOD
  if (isOnBill && notice.type === distributor) void push('/mine/distributor/cash/cash-detail', { id: notice.order_id })
  else if (isOnBill && notice.type === creator) void push('/mine/creator/bill/bill', { type: 0, id: notice.income_id })
  else void push('/mine/gold-coin/small-change/small-change')
}
