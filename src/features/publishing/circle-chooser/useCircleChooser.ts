import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { Channel, SubjectGroup } from '@/core/content/channels'
import type { CircleInfo } from '@/core/content/records'
import type { Circle } from '@/core/content/writing/circle'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { channelsOf, loadCommunity, loadSubjectSets } from './channels'
import { useCircleList } from './useCircleList'

/** Stands in the menu for the circles that the user has joined */
export const MINE = '-1'

/** The circles of a channel, of a subject group, of the user or of a search. Those already chosen are left out. */
export function useCircleChooser(chosenIds: string[]) {
  const subjectSets = useRecord(loadSubjectSets, { auto: false })
  const menu = useRecord(async () => {
    const community = await loadCommunity()
    // A first channel by subject is unfolded. The groups of the others can come after the circles.
    const needsGroups = channelsOf(community?.channels ?? [], [])[0]?.isBySubject
    if (needsGroups && !(await subjectSets.whenLoaded())) return
    return community
  })
  const channels = computed(() => channelsOf(menu.value?.channels ?? [], subjectSets.value ?? []))
  const myCircles = computed(() => menu.value?.myCircles ?? [])
  /** The marked entry of the menu, and the marked group */
  const current = ref('')
  const group = shallowRef<SubjectGroup>()
  const areGroupsOpen = ref(false)
  const search = ref('')
  const { circles, show } = useCircleList(chosenIds)

  watch(
    () => menu.value,
    async () => {
      if (!search.value) await showFirst()
      if (!subjectSets.value) await subjectSets.whenLoaded()
    },
  )

  function showFirst() {
    const [first] = channels.value
    const bySubject = channels.value.findLast(({ isBySubject }) => isBySubject)
    group.value = bySubject === first ? first?.groups[0] : undefined
    areGroupsOpen.value = group.value !== undefined
    current.value = first?._id ?? MINE
    return show(first ? { dist_id: [first._id] } : myCircles.value)
  }

  function chooseMine() {
    current.value = MINE
    areGroupsOpen.value = false
    show(myCircles.value)
  }

  /** What a channel by subject lists depends on its groups. */
  const awaitGroups = oneAtATime(async ({ _id }: Channel) => {
    const known = (await subjectSets.whenLoaded()) && channels.value.find((channel) => channel._id === _id)
    if (known) chooseChannel(known)
  })

  function chooseChannel(channel: Channel) {
    if (channel.isBySubject && !subjectSets.value) return void awaitGroups(channel)
    const [firstGroup] = channel.groups
    areGroupsOpen.value = firstGroup !== undefined && !areGroupsOpen.value
    if (firstGroup) return chooseGroup(channel, firstGroup)
    current.value = channel._id
    show({ dist_id: [channel._id] })
  }

  function chooseGroup({ _id }: Channel, chosen: SubjectGroup) {
    current.value = _id
    group.value = chosen
    show({ dist_id: [_id], class_type: chosen.subjectIds })
  }

  // A search goes through all channels, also once it is emptied, so none stays marked.
  watch(search, (search_key) => {
    current.value = ''
    areGroupsOpen.value = false
    show({ search_key })
  })

  function toCircle({ _id, title, app_id, dist_id }: CircleInfo): Circle {
    const channel = channels.value.find((one) => one._id === dist_id)
    const name = channel ? `${channel.title}-${title}` : title
    return { id: _id, name, appId: app_id, appName: app_id && title, distId: dist_id }
  }

  return reactive({
    channels,
    myCircles,
    menu,
    current,
    group,
    areGroupsOpen,
    search,
    chooseMine,
    chooseChannel,
    chooseGroup,
    circles,
    toCircle,
  })
}

export type CircleChooser = ReturnType<typeof useCircleChooser>
