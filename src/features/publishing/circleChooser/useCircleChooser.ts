/*
 * Keeps the state of a circle picker. `open` runs at once, fills the menu and shows its first
 * entry; after a failure it can be called again. Each choice or new search text hands `show`
 * another source for the one shared list, and `toCircle` turns a picked item into the place to
 * write in.
 */
import { reactive, ref, shallowRef, watch } from 'vue'
import type { Circle } from '../circle'
import { type Channel, type CircleInfo, loadChannels, type SubjectGroup } from './channels'
import { useCircleList } from './useCircleList'

/** Stands in the menu for the circles that the user has joined */
export const MINE = '-1'

/** The circles of a channel, of a subject group, of the user or of a search. Those already chosen are left out. */
export function useCircleChooser(chosenIds: string[]) {
  const channels = shallowRef<Channel[]>([])
  const myCircles = shallowRef<CircleInfo[]>([])
  const isFailed = ref(false)
  /** The marked entry of the menu, and the marked group */
  const current = ref('')
  const group = shallowRef<SubjectGroup>()
  const areGroupsOpen = ref(false)
  const search = ref('')
  const { circles, show } = useCircleList(chosenIds)

  async function open() {
    isFailed.value = false
    const loaded = await loadChannels()
    if (!loaded) {
      isFailed.value = true
      return
    }
    // The menu is filled before anything is shown, as `chooseMine` and `toCircle` read these refs.
    channels.value = loaded.channels
    myCircles.value = loaded.myCircles
    const [first] = loaded.channels
    const bySubject = loaded.channels.findLast(({ isBySubject }) => isBySubject)
    // Taken from the last channel by subject, but unfolded only when that channel is also the
    // first.
    group.value = bySubject?.groups[0]
    areGroupsOpen.value = group.value !== undefined && bySubject === first
    current.value = first?._id ?? MINE
    // A text typed during loading has already started its own list through the watcher, which must
    // not be replaced.
    if (!search.value) show(first ? { dist_id: [first._id] } : loaded.myCircles)
  }
  void open()

  function chooseMine() {
    current.value = MINE
    areGroupsOpen.value = false
    show(myCircles.value)
  }

  function chooseChannel(channel: Channel) {
    const [firstGroup] = channel.groups
    areGroupsOpen.value = firstGroup !== undefined && !areGroupsOpen.value
    // A channel with groups isn't queried as a whole; its first group stands in.
    if (firstGroup) return chooseGroup(channel, firstGroup)
    current.value = channel._id
    show({ dist_id: [channel._id] })
  }

  function chooseGroup({ _id }: Channel, chosen: SubjectGroup) {
    current.value = _id
    group.value = chosen
    show({ dist_id: [_id], class_type: chosen.subjectIds })
  }

  watch(search, (search_key) => show({ search_key }))

  function toCircle({ _id, title, app_id, dist_id }: CircleInfo): Circle {
    const channel = channels.value.find((one) => one._id === dist_id)
    const name = channel ? `${channel.title}-${title}` : title
    return { id: _id, name, appId: app_id, appName: app_id && title, distId: dist_id }
  }

  // Unwraps the refs, so setting `search` on the result triggers the watcher.
  return reactive({
    channels,
    myCircles,
    isFailed,
    current,
    group,
    areGroupsOpen,
    search,
    open,
    chooseMine,
    chooseChannel,
    chooseGroup,
    circles,
    toCircle,
  })
}

export type CircleChooser = ReturnType<typeof useCircleChooser>
