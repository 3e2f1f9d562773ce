/*
 * Feeds the after-sale centre with one paged list that serves all its tabs. The open tab decides
 * which command `fetchPage` sends: orders that may get a request, or existing requests filtered by
 * status. Each page also brings the counts shown on the tabs. Changing the tab or cancelling a
 * request restarts the list from its beginning.
 */
import { computed, ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { USER_AUTH } from '@/core/session/userAuth'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import type { ShopOrder } from '../../records'
import { cancelApply } from '../client'
import { eCentreTab } from '../entry'
import { eAfterSaleStatus, type SaleServiceEntry, type SaleServicePage, UNDER_WAY } from '../records'

type Entry = ShopOrder | SaleServiceEntry

const PAGE_SIZE = 10
/**
 * The orders tab has no entry here, and that absence is what sends `fetchPage` to the list of
 * orders.
 */
const STATUSES: Partial<Record<number, number[]>> = {
  [eCentreTab.underWay]: UNDER_WAY,
  [eCentreTab.toRate]: [eAfterSaleStatus.toRate],
  [eCentreTab.all]: Object.values(eAfterSaleStatus),
}

function fetchPage(tab: number, anchor: string): Promise<SaleServicePage<Entry> | undefined> {
  const status_array = STATUSES[tab]
  return status_array
    ? requestBody('cmdShopSaleServiceApplyList', { anchor, page_size: PAGE_SIZE, status_array })
    : requestBody('cmdShopSaleServiceBuyList', { anchor, page_size: PAGE_SIZE })
}

/** The tabs of the after-sale centre, and the orders or requests of the open one. */
export function useCentre(firstTab?: string) {
  // A missing, unreadable or unknown tab falls back to the orders; "2" opens the requests to rate.
  const tab = ref(STATUSES[Number(firstTab)] ? Number(firstTab) : eCentreTab.orders)
  const counts = ref({ underWay: 0, toRate: 0 })

  const tabs = computed(() => [
    { type: eCentreTab.orders, name: '售后申请' },
    { type: eCentreTab.underWay, name: '处理中', num: counts.value.underWay },
    { type: eCentreTab.toRate, name: '售后评价', num: counts.value.toRate },
    { type: eCentreTab.all, name: '申请记录' },
  ])

  /** Gifts are never shown, so a page of nothing else is passed over. */
  async function load(ofTab: number, anchor: string): Promise<ListPage<Entry> | undefined> {
    const page = await fetchPage(ofTab, anchor)
    if (!page) return
    counts.value = { underWay: page.prompt_return_pending, toRate: page.prompt_return_tocomment }
    const items = page.list.filter(({ reward_gift }) => !reward_gift)
    const ended = !page.list.length || page.anchor === '0'
    // A page of one gift with anchor "1" leads straight to the page after "1". An empty page or
    // the anchor "0" stops this, even with nothing to show. The tab is handed on, so a change of
    // tab midway can't mix two commands.
    return items.length || ended ? { items, anchor: page.anchor, ended } : load(ofTab, page.anchor)
  }

  const entries = usePagedList({ load: (anchor) => load(tab.value, anchor), needs: USER_AUTH.AUTH_PHONE })

  function changeTabType({ type }: { type: number }) {
    tab.value = type
    return entries.restart()
  }

  async function cancel(applyId: string) {
    const outcome = await cancelApply(applyId)
    // After a refusal, or when the buyer decides against it, the list stays as it is.
    if (outcome === 'done' || outcome === 'outOfDate') await entries.restart()
  }

  return { tab, tabs, entries, changeTabType, cancel }
}
