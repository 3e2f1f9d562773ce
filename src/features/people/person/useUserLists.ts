/*
 * Builds one state object per list kind and groups them into tabs, so that a page shows one list
 * at a time. `tabIndex` and the `shown` of its tab decide `current`, and a watcher on that starts
 * the first load of a list. From then on the list is in `opened`, which is what `refresh` goes
 * through.
 */
import { computed, ref, shallowReactive, watch } from 'vue'
import { onPullDown } from '@/kit/pages'
import { useCountedList } from '../content/useCountedList'
import { type ListKind, tabItemList } from './listKinds'

const PAGE_SIZE = 5

function useUserList(kind: ListKind, uid: () => string) {
  const sortIndex = ref(0)
  // `uid` and the sort are read at each load, so `sortBy` must set the index before it restarts
  // the list.
  const counted = useCountedList((anchor) =>
    kind.load({ uid: uid(), anchor, page_size: PAGE_SIZE, sort: kind.sortOptionList[sortIndex.value]!.id }),
  )

  function sortBy(index: number) {
    if (index === sortIndex.value) return
    sortIndex.value = index
    void counted.list.restart()
  }

  return { ...kind, counted, sortIndex, sortBy }
}

export type UserList = ReturnType<typeof useUserList>

/** The six lists of a user in their four tabs. A list loads when it is first shown, and a tab remembers its last one. */
export function useUserLists(uid: () => string, tabType?: string) {
  // A `tabType` of "3" matches the numeric type 3, hence the comparison as text.
  const isWanted = ({ type }: ListKind) => String(type) === tabType
  const tabs = tabItemList.map(({ name, kinds }) => {
    const lists = kinds.map((kind) => useUserList(kind, uid))
    return shallowReactive({ name, lists, shown: lists.find(isWanted) ?? lists[0]! })
  })
  const wantedTab = tabs.findIndex(({ shown }) => isWanted(shown))
  // Without a match `findIndex` gives -1, which becomes the first tab.
  const tabIndex = ref(Math.max(wantedTab, 0))
  const current = computed(() => tabs[tabIndex.value]!.shown)

  const opened = new Set<UserList>()
  function open(userList: UserList) {
    if (!opened.has(userList)) void userList.counted.list.refresh()
    opened.add(userList)
  }
  watch(current, open, { immediate: true })

  function refresh(type: number) {
    for (const userList of opened) if (userList.type === type) void userList.counted.list.refresh()
  }

  onPullDown(() => current.value.counted.list.refreshFromTop())

  return { tabs, tabIndex, current, refresh }
}
