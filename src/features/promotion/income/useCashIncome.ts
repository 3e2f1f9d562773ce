import { computed, reactive, ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { onAnotherUser } from '@/core/session/currentUser'
import { USER_AUTH } from '@/core/session/userAuth'
import { useTabbedLists } from '@/core/use/lists/useTabbedLists'
import { useRecord } from '@/core/use/useRecord'
import { requestOwn } from '@/core/user/requestOwn'
import { eApplyStatus } from '../claims/records'
import { type ClaimState, type ClaimWindow, eIncomeFilter } from './records'

const PAGE_SIZE = 10

const TABS = [
  { filter: eIncomeFilter.all, name: '全部' },
  { filter: eIncomeFilter.be_settled, name: '待结算' },
  { filter: eIncomeFilter.examine, name: '待审核' },
  { filter: eIncomeFilter.settled, name: '已到账' },
]

/** The sums and the lists of a distributor's cash income. The list of all opens on `targetOrder`, if there is one. */
export function useCashIncome(targetOrder = '') {
  const summary = useRecord(
    async () => {
      const body = await requestBody('distributorIncomeInfo', {})
      if (body?.is_pending) void claims.refresh()
      return body
    },
    { needs: USER_AUTH.AUTH_PHONE },
  )
  const claims = useRecord(() => requestBody('shopIncomApplyList', { anchor: '', page_size: 1 }), { auto: false })
  const window = ref<ClaimWindow>()
  /** Nothing when it isn't to be had whether the income has been claimed already */
  const claimWindow = computed<ClaimState | undefined>(() => {
    if (!window.value || claims.state === 'failed') return
    return { ...window.value, isClaimed: claims.value?.list[0]?.status === eApplyStatus.underReview }
  })
  /** The tabs whose new marks are gone */
  const seen = reactive(new Set<number>())
  onAnotherUser(() => seen.clear())

  async function loadPage(filter: number, anchor: string) {
    for (const record of [summary, claims]) if (record.state === 'failed') void record.refresh()
    const target_order = filter === eIncomeFilter.all && !anchor ? targetOrder : ''
    const body = await requestOwn('distributorIncomeFilter', { anchor, page_size: PAGE_SIZE, filter, target_order })
    if (!body) return
    const { begin_date, end_date, is_apply } = body
    window.value = { begin_date, end_date, is_apply }
    return { items: body.list, anchor: body.anchor }
  }

  const {
    tabs: allTabs,
    shown,
    opened,
    open,
  } = useTabbedLists(TABS, {
    load: loadPage,
    pageSize: PAGE_SIZE,
    needs: USER_AUTH.AUTH_PHONE,
  })

  const tabs = computed(() =>
    allTabs.filter(({ filter }) => filter !== eIncomeFilter.examine || summary.value?.is_pending),
  )

  return {
    summary,
    claimWindow,
    tabs,
    shown,
    opened,

    /** Loads the sums again, and the list that is shown if it has no rows. */
    retry() {
      void summary.refresh()
      open(shown.value)
    },

    showTabIndex(filter: number) {
      seen.add(shown.value)
      open(filter)
    },

    /** Later rows of a tab are new. Without the summary nobody knows which, and none is. */
    promptTime: (filter: number) => (seen.has(filter) ? Infinity : (summary.value?.prompt_ts ?? Infinity)),
  }
}
