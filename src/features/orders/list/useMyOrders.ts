import { computed, reactive, ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { getShopOrderNum, getShopOrders, PAGE_SIZE } from '../order/orderClient'
import { ALL_ORDERS, eOrderProgress } from '../records'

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
  if (!TABS.some(({ id }) => id === tabId.value)) tabId.value = ALL_ORDERS

  const counts = reactive(new Map<number, number>())
  const tabs = computed(() => TABS.map((tab) => ({ ...tab, num: counts.get(tab.id) ?? 0 })))
  const tabIndex = computed(() => TABS.findIndex(({ id }) => id === tabId.value))

  const orders = usePagedList({
    auto: false,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await getShopOrders(anchor, tabId.value)
      return page && { items: page.list, anchor: page.anchor }
    },
  })

  async function loadCounts() {
    for (const { progress, num } of (await getShopOrderNum()) ?? []) counts.set(progress, num)
  }

  const refresh = () => Promise.all([loadCounts(), orders.renew()])

  function changeTab({ id }: { id: number }) {
    tabId.value = id
    return orders.restart()
  }

  useEvent(eEventType.COMMODITY_PAY_SUCCESS, orders.refresh)

  return { tabs, tabIndex, orders, refresh, changeTab }
}
