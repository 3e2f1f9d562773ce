import { computed, shallowRef, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import { useRecord } from '@/core/use/useRecord'
import { type Choice, type FilterGroup, groupsFrom } from './groups'
import { appFilterOf, offeredGroups, type ScreenCondition, stillOffered, toggled } from './picks'

/** The picks while they are edited, the groups that they bring up, and the number of apps that match. */
export function useFilterPanel(fixedGroups: () => FilterGroup[]) {
  const picks = shallowRef<ScreenCondition[]>([])

  const serverGroups = useRecord(
    async () => {
      const body = await requestBody('filterFilter', {})
      return body && groupsFrom(body.list)
    },
    { auto: false },
  )
  const allGroups = computed(() => [...fixedGroups(), ...(serverGroups.value ?? [])])

  const count = useRecord<number>(countApps, { auto: false })
  // That nothing matched the former picks says nothing of these, while a number can be confirmed meanwhile.
  watch(picks, () => (count.value ? count.refresh() : count.restart()))

  async function countApps() {
    const body = await requestBody('appFilterCount', appFilterOf(picks.value))
    // The number of apps for the former picks says nothing of these.
    if (!body) count.value = undefined
    return body?.count
  }

  /** Until the server's groups are there, nothing tells whether a pick of theirs is still offered. */
  function setPicks(wanted: ScreenCondition[]) {
    picks.value = serverGroups.value ? stillOffered(allGroups.value, wanted) : [...wanted]
  }
  watch(
    () => serverGroups.value,
    (groups) => {
      if (!groups) return
      const kept = stillOffered(allGroups.value, picks.value)
      if (kept.length < picks.value.length) picks.value = kept
      // The count may have failed together with the groups.
      else if (count.state === 'failed') void count.refresh()
    },
  )

  return {
    picks,
    serverGroups,
    groups: computed(() => offeredGroups(allGroups.value, picks.value)),
    count,
    open(confirmed: ScreenCondition[]) {
      void serverGroups.restart()
      setPicks(confirmed)
    },
    toggle: (group: FilterGroup, choice: Choice) => setPicks(toggled(picks.value, group, choice)),
    remove: (removed: ScreenCondition) => setPicks(picks.value.filter((pick) => pick !== removed)),
    clear: () => setPicks([]),
  }
}
