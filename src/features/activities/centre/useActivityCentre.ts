import { computed, ref, watch } from 'vue'
import { onUserShow } from '@/core/session/currentUser'
import { useRecord } from '@/core/use/useRecord'
import { onHide, stack, switchTab, usePage } from '@/kit/pages'
import { isOfTemplate } from '../activities'
import type { ActivityInfo } from '../records'
import { loadActivityTabs } from './activityTabs'

/**
 * The tabs of the centre and the selected one. Its body is mounted anew at each show and tap, and so loads afresh. While
 * only the app is in the background it stays, until the tabs have come again: without a network it would show nothing.
 */
export function useActivityCentre(query: { activityId?: string; stencil_id?: string }) {
  const page = usePage()
  const tabs = useRecord(loadActivityTabs, { auto: false })
  const itemId = ref(query.activityId)
  const taps = ref(0)
  const hasBody = ref(false)

  const firstOf = (template: number | string = '') => tabs.value?.find((tab) => isOfTemplate(tab, template))

  const selected = computed(() => {
    const wanted = itemId.value ? tabs.value?.find(({ _id }) => _id === itemId.value) : firstOf(query.stencil_id)
    return wanted ?? tabs.value?.[0]
  })

  /** Changes whenever a body has to be mounted; nothing while there is none. */
  const bodyKey = computed(() => (hasBody.value && selected.value ? `${selected.value._id}/${taps.value}` : undefined))

  watch(
    () => tabs.value,
    (list) => {
      if (selected.value) itemId.value = selected.value._id
      else if (list && page.active.value) void switchTab('/pages/index/index')
    },
  )

  let wasHidden = false
  onUserShow(async () => {
    const isBack = wasHidden
    const before = tabs.value
    wasHidden = false
    await tabs.refresh()
    if (isBack && tabs.value !== before) taps.value++
    hasBody.value = page.active.value
  })

  onHide(() => {
    wasHidden = true
    if (stack().at(-1) !== page) hasBody.value = false
  })

  function clickActivity({ _id }: ActivityInfo) {
    itemId.value = _id
    taps.value++
    void tabs.refresh()
  }

  function tryChangeTab(template: number) {
    itemId.value = firstOf(template)?._id ?? itemId.value
  }

  async function rewardReceived() {
    await tabs.refresh()
    itemId.value = tabs.value?.[0]?._id
  }

  return { tabs, selected, bodyKey, clickActivity, tryChangeTab, rewardReceived }
}
