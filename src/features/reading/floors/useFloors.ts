import { computed, reactive, ref, watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import type { FloorReply } from '@/core/content/comments/records'
import { EditorType } from '@/core/content/writing/editorType'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { editorMgr } from '@/features/publishing'
import { measure, scrollToElement } from '@/kit/browser/measure'
import { toast } from '@/kit/overlays'
import { onHide, onPageScroll, usePage } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'
import { isVisitor } from '../visitor'
import { type FloorFilter, noFilter } from './floorFilters'
import { PAGE_SIZE, useFloorPages } from './useFloorPages'

/** The class of a floor, by which the page finds it */
export const markOf = ({ commentId }: FloorReply) => `reply-${commentId}`

/** In px: what begins above it has been scrolled up to the bars. */
const UPPER_EDGE = 100

/** The replies under a thread and the ways through them. `starter` is the uid of the thread's author. */
export function useFloors(threadId: string, starter: () => string) {
  const { loadHot, openAt, addEarlier, ...pages } = useFloorPages(threadId, starter)
  const { list, hotThreadReplyList, currFilterItem, firstPage } = pages
  const { active } = usePage()
  const { until } = usePageTimers()

  async function showFloor(floor?: FloorReply) {
    await until(() => active.value) // an editor may still lie over the page
    if (floor) scrollToElement(`.${markOf(floor)}`)
  }

  const isOnlyStarter = computed(() => currFilterItem.value.sort_key === 'floor_master')

  /** The starter's floors have pages of their own, so that filter stays; any other ends with a jump. */
  async function onSelectPage(page: number) {
    await openAt(page, isOnlyStarter.value ? currFilterItem.value : noFilter)
    await showFloor(list.items[0])
  }

  async function onSelectFloor(number: number) {
    await openAt(isVisitor() ? 1 : Math.ceil(number / PAGE_SIZE)) // A visitor has a single page.
    await list.more() // or the last floors of a page could not come up to the top
    await showFloor(list.items.findLast(({ floor }) => floor === number))
  }

  async function onFilterChange(filter: FloorFilter) {
    await openAt(1, filter)
    if (list.state === 'empty' && isOnlyStarter.value) toast({ title: '楼主暂未发言' })
    await showFloor(list.items[0])
  }

  /** Loads what stands above the list, and keeps the reader's place. */
  async function getPreThreadReply() {
    const [top] = list.items
    await addEarlier()
    await showFloor(top)
  }

  /** Hides what a user wrote, also where others quote it. */
  function onBlackUser(uid: string) {
    for (const floor of [...hotThreadReplyList.value, ...list.items]) {
      if (floor.author_info.uid === uid) floor.is_block = 1
      if (floor.rel.author_info.uid === uid) floor.rel.is_block = 1
    }
  }

  /** The floor at which a visitor left for the login, which brings another list; 0 above the floors */
  let leftAt = 0
  onHide(() => {
    if (isVisitor()) leftAt = list.items.findLast((floor) => measure(`.${markOf(floor)}`).top < UPPER_EDGE)?.floor ?? 0
  })

  followEditor(threadId, list, onSelectFloor)

  return reactive({
    ...pages,
    isOnlyStarter,
    currReplyPage: useCurrentPage(pages),
    /** The article stands above the list only where the list begins with its first page. */
    showThread: computed(() => firstPage.value === 1),
    getReplyIsHot: ({ commentId }: FloorReply) => hotThreadReplyList.value.some((hot) => hot.commentId === commentId),
    async load(floor = 0) {
      void loadHot()
      const wanted = floor || (isVisitor() ? 0 : leftAt)
      leftAt = 0
      await (wanted > 0 ? onSelectFloor(wanted) : openAt(1))
    },
    getPreThreadReply,
    onSelectPage,
    onSelectFloor,
    onFilterChange,
    onBlackUser,
  })
}

export type Floors = ReturnType<typeof useFloors>

type Pages = Pick<ReturnType<typeof useFloorPages>, 'list' | 'firstPage'>

/** The lowest page of which something is in view */
function useCurrentPage({ list, firstPage }: Pages) {
  const current = ref(firstPage.value)
  watch(firstPage, (page) => {
    current.value = page
  })
  onPageScroll(() => {
    const { windowHeight } = systemInfo()
    const firsts = list.items.filter(({ page }, index) => page !== list.items[index - 1]?.page)
    const lowest = firsts.findLast((floor) => measure(`.${markOf(floor)}`).top < windowHeight)
    current.value = lowest?.page ?? firstPage.value
  })
  return current
}

/** Shows what the user has written or changed in the reply editor. */
function followEditor(threadId: string, list: Pages['list'], onSelectFloor: (floor: number) => Promise<void>) {
  const editor = editorMgr.getEditor(EditorType.Reply)
  useEvent(eEventType.POST_THREAD_REPLY, ({ floor }) => {
    if (editor.thread_id === threadId) void onSelectFloor(floor)
  })
  useEvent(eEventType.EDIT_THREAD_REPLY, (contentHtml) => {
    const edited = list.items.find(({ commentId }) => commentId === editor.articleId)
    if (edited) edited.contentHtml = contentHtml
  })
}
