/*
 * Keeps the current tab, the paged orders on it and the count for each tab. `tabId` is the shared
 * state: the loader reads it at each request, and the tab index follows from it. The list and the
 * counts load as separate records, so one can fail without the other.
 */
import { computed, ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { noteShownOrders } from '@/features/checkout'
import { usePage } from '@/kit/pages'
import { getShopOrderNum, getShopOrders, PAGE_SIZE } from '../order/orderClient'
import { ALL_ORDERS, eOrderProgress } from '../records'

/**
 * The order here is the order on the screen, and `tabIndex` is a place in this array.
 */
const TABS = [
  { id: ALL_ORDERS, name: '全部' },
  { id: eOrderProgress.unpaid, name: '待支付' },
  { id: eOrderProgress.toShip, name: '待发货' },
  { id: eOrderProgress.toReceive, name: '待收货' },
  { id: eOrderProgress.toReview, name: '待评价' },
]

/** The buyer's orders on the current tab, and how many stand on each. */
export function useMyOrders(firstTabId?: string) {
  const tabId = ref(firstTabId ? Number(firstTabId) : eOrderProgress.unpaid)
  // Text that is no number becomes NaN, which equals no tab's id and so ends up here too.
  if (!TABS.some(({ id }) => id === tabId.value)) tabId.value = ALL_ORDERS

  const { active } = usePage()
  const times = { needs: USER_AUTH.AUTH_PHONE, everyShow: true }

  const orders = usePagedList({
    ...times,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await getShopOrders(anchor, tabId.value)
      if (!page) return
      // An answer may arrive after the page was left, and then its orders aren't noted as shown.
      if (active.value) noteShownOrders(page.list)
      return { items: page.list, anchor: page.anchor }
    },
  })

  const counts = useRecord(getShopOrderNum, times)
  // Counts that are still loading, or a state that the server leaves out, read as 0.
  const countOf = (tab: number) => counts.value?.find(({ progress }) => progress === tab)?.num ?? 0
  const tabs = computed(() => TABS.map((tab) => ({ ...tab, num: countOf(tab.id) })))
  const tabIndex = computed(() => TABS.findIndex(({ id }) => id === tabId.value))

  const refresh = () => Promise.all([counts.refresh(), orders.refresh()])

  function changeTab({ id }: { id: number }) {
    // The id has to change before the restart, because the loader takes the progress from it.
    tabId.value = id
    return orders.restart()
  }

  useEvent(eEventType.COMMODITY_PAY_SUCCESS, orders.refresh)

  return { tabs, tabIndex, orders, refresh, changeTab }
}
