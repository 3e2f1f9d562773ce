/*
 * Keeps the filter of the order list and turns each choice into a new first page. The choosers go
 * through narrow(), which replaces the filter and restarts the paged list. Its load() sends the
 * filter as it stands and fills totals and counts from the answer, and the tabs are computed from
 * those counts.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { onLoadTime } from '@/core/use/loadTimes'
import { requestOwn } from '@/core/user/requestOwn'
import { eTimeType } from '../time-filter/timeChips'
import type { OrderFilter } from './commands'
import { eOrderFilter } from './records'

const PAGE_SIZE = 10

/** The distributor's orders under a keyword, a status and a time. */
export function useOrders() {
  /** What stands in the search box; it joins the filter only when a list begins anew. */
  const searchCenter = ref('')
  const filter = shallowRef<OrderFilter>({ key_word: '', ts_type: eTimeType.all, ts: [], status: eOrderFilter.all })
  const totals = reactive({ count: 0, income: 0 })
  /** The latest counts above 0: a tab that has appeared stays. */
  const counts = reactive({ toSettle: 0, settled: 0, abnormal: 0 })

  /** Another user finds all of her own. */
  function forget() {
    searchCenter.value = ''
    filter.value = { ...filter.value, key_word: '', status: eOrderFilter.all }
    Object.assign(counts, { toSettle: 0, settled: 0, abnormal: 0 })
  }
  const times = { needs: USER_AUTH.AUTH_PHONE }
  onLoadTime(forget, () => {}, times)

  const orders = usePagedList({
    ...times,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      // Takes the keyword from the filter, not from the box, so later pages match the first even
      // if the user has typed since.
      const data = { ...filter.value, anchor, page_size: PAGE_SIZE, buyer_id: '' }
      const body = await requestOwn('cmdMyDistributorFilter', data)
      if (!body) return
      const { list, total_count, total_income, count_settle, count_finish, count_error } = body
      Object.assign(totals, { count: total_count, income: total_income })
      // A 0 or a missing count leaves the old one: after 12, an answer of 0 keeps 12 and the tab
      // stays.
      counts.toSettle = count_settle || counts.toSettle
      counts.settled = count_finish || counts.settled
      counts.abnormal = count_error || counts.abnormal
      return { items: list, anchor: body.anchor }
    },
  })

  const tabs = computed(() =>
    [
      { name: '全部订单', status: eOrderFilter.all, isShown: true },
      { name: '待结算', status: eOrderFilter.toSettle, isShown: counts.toSettle > 0 },
      { name: '已结算', status: eOrderFilter.settled, isShown: counts.settled > 0 },
      { name: '异常订单', status: eOrderFilter.abnormal, isShown: counts.abnormal > 0, badge: counts.abnormal },
    ].filter(({ isShown }) => isShown),
  )

  function narrow(changes: Partial<OrderFilter>) {
    // Replaced as a whole, because a shallowRef doesn't notice changes inside its object. Reading
    // the box here means that a tab or a chip also applies a keyword that was typed but not
    // searched for.
    filter.value = { ...filter.value, key_word: searchCenter.value, ...changes }
    return orders.restart()
  }

  return {
    searchCenter,
    filter,
    tabs,
    totals,
    orders,
    search: () => searchCenter.value && narrow({}),
    chooseStatus: (status: number) => narrow({ status, ts_type: eTimeType.all, ts: [] }),
    // Leaves `ts` alone, which counts only for a custom range.
    chooseChip: (ts_type: number) => narrow({ ts_type }),
    chooseRange: (ts: number[]) => narrow({ ts_type: eTimeType.custom, ts }),
  }
}
