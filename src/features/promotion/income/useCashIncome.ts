import { computed, reactive, ref } from 'vue'
import { requestBody } from '@/core/server/client'
import { useListFromMiddle } from '@/core/use/useListFromMiddle'
import { useRecord } from '@/core/use/useRecord'
import { requestOwn } from '@/core/user/requestOwn'
import { type ClaimWindow, eIncomeFilter, type IncomeRecord } from './records'

const PAGE_SIZE = 10

const TABS = [
  { filter: eIncomeFilter.all, name: '全部' },
  { filter: eIncomeFilter.be_settled, name: '待结算' },
  { filter: eIncomeFilter.examine, name: '待审核' },
  { filter: eIncomeFilter.settled, name: '已到账' },
]

/** The sums and the lists of a distributor's cash income. The list of all opens on `targetOrder`, if there is one. */
export function useCashIncome(targetOrder = '') {
  const summary = useRecord(() => requestBody('distributorIncomeInfo', {}), { auto: false })
  const claimWindow = ref<ClaimWindow>()
  const shown = ref<number>(eIncomeFilter.all)
  const opened = reactive(new Set<number>())
  /** The tabs whose new marks are gone */
  const seen = reactive(new Set<number>())

  async function loadPage(filter: number, anchor: string) {
    const target_order = filter === eIncomeFilter.all && !anchor ? targetOrder : ''
    const body = await requestOwn('distributorIncomeFilter', { anchor, page_size: PAGE_SIZE, filter, target_order })
    if (!body) return
    const { begin_date, end_date, is_apply } = body
    claimWindow.value = { begin_date, end_date, is_apply }
    return { items: body.list, anchor: body.anchor }
  }

  const allTabs = TABS.map((tab) => ({
    ...tab,
    ...useListFromMiddle<IncomeRecord>({
      load: (anchor) => loadPage(tab.filter, anchor),
      pageSize: PAGE_SIZE,
      auto: false,
    }),
  }))

  const tabs = computed(() =>
    allTabs.filter(({ filter }) => filter !== eIncomeFilter.examine || summary.value?.is_pending),
  )

  function open(filter: number) {
    const list = allTabs.find((tab) => tab.filter === filter)?.list
    const hasNothing = !list?.items.length && list?.state !== 'loading'
    if (!opened.has(filter) || hasNothing) void list?.restart()
    opened.add(filter)
    shown.value = filter
  }

  return {
    summary,
    claimWindow,
    tabs,
    shown,
    opened,

    start() {
      opened.clear()
      seen.clear()
      void summary.restart()
      open(eIncomeFilter.all)
    },

    showTabIndex(filter: number) {
      seen.add(shown.value)
      open(filter)
    },

    /** Later rows of a tab are new. Without the summary nobody knows which, and none is. */
    promptTime: (filter: number) => (seen.has(filter) ? Infinity : (summary.value?.prompt_ts ?? Infinity)),
  }
}
