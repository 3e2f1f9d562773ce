import { reactive } from 'vue'
import { onAnotherUser } from '@/core/session/currentUser'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useTabbedLists } from '@/core/use/lists/useTabbedLists'
import type { ClaimWindow, GoldIncomeRecord, IncomeRecord } from '@/features/promotion'
import { getCreatorBill, PAGE_SIZE } from '../creatorClient'
import { eBillFilter, eCreatorIncome } from '../records'

const TABS = [
  { filter: eBillFilter.all, name: '全部' },
  { filter: eBillFilter.be_settled, name: '待结算' },
  { filter: eBillFilter.settled, name: '已结算' },
]

const isCash = (row: IncomeRecord | GoldIncomeRecord): row is IncomeRecord => 'income_status' in row
const isGold = (row: IncomeRecord | GoldIncomeRecord): row is GoldIncomeRecord => !isCash(row)

/** Loads pages of a bill, and keeps what they tell besides their rows. */
function useBillPages(incomeType: number) {
  const head = reactive<{ allIncome?: number; prompt_ts?: number; claimWindow?: ClaimWindow }>({})
  onAnotherUser(() => (head.allIncome = undefined))

  async function loadPage(filter: number, anchor: string, target = '') {
    const bill = await getCreatorBill(incomeType, filter, anchor, target)
    if (!bill) return
    const { begin_date, end_date, is_apply } = bill
    if (filter !== eBillFilter.earlier) head.claimWindow = { begin_date, end_date, is_apply }
    if (filter === eBillFilter.all) head.allIncome = bill.all_income
    // The first page has the last word, but a bill that opens further down can't wait for it.
    if (bill.anchor === '1' || head.prompt_ts === undefined) head.prompt_ts = bill.promot_ts
    return bill
  }

  return { head, loadPage }
}

/** A creator's cash income in three lists. That of all opens on the row with the id `target`, if there is one. */
export function useCashBill(target = '') {
  const { head, loadPage } = useBillPages(eCreatorIncome.cash)

  const lists = useTabbedLists(TABS, {
    needs: USER_AUTH.REGISTED,
    pageSize: PAGE_SIZE,
    async load(filter, anchor, page) {
      const opensAll = filter === eBillFilter.all && !anchor
      const bill = await loadPage(page ? filter : eBillFilter.earlier, anchor, opensAll ? target : '')
      return bill && { items: bill.list.filter(isCash), anchor: bill.anchor }
    },
  })

  return { head, ...lists }
}

export function useGoldBill(incomeType: number) {
  const { head, loadPage } = useBillPages(incomeType)

  const list = usePagedList({
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const bill = await loadPage(eBillFilter.all, anchor)
      return bill && { items: bill.list.filter(isGold), anchor: bill.anchor }
    },
    needs: USER_AUTH.REGISTED,
  })

  return { head, list }
}
