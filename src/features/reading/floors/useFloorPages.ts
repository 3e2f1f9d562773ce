import { computed, ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { noteFloors } from '@/core/content/comments/countedFloors'
import type { FloorReply } from '@/core/content/comments/records'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { newsListMgr } from '@/features/feed'
import { isVisitor } from '../visitor'
import { noFilter } from './floorFilters'

export const PAGE_SIZE = newsListMgr.FLOORS_OF_A_PAGE

/** A floor with the number of the page that brought it */
type ListedFloor = FloorReply & { page: number }

/**
 * The replies under a thread: the best ones, and all of them as a run of pages, which may begin with a later one. A
 * visitor gets the first ones as a single page.
 */
export function useFloorPages(threadId: string, starter: () => string) {
  const hotThreadReplyList = ref<FloorReply[]>([])
  const totalReplyCount = ref(0)
  /** How many floors the filter lets through */
  const listedCount = ref(0)
  const currFilterItem = ref(noFilter)
  const firstPage = ref(1)
  let run = 0

  /** The anchor of a page is the number of pages before it. */
  const list = usePagedList<ListedFloor>({
    forEverybody: true,
    auto: false,
    pageSize: PAGE_SIZE,
    load: (anchor) => (isVisitor() ? loadForVisitor() : loadPage(anchor || String(firstPage.value - 1))),
  })

  async function loadPage(anchor: string) {
    const { sort_key, sort_value } = currFilterItem.value
    const only_uid = sort_key === 'floor_master' ? starter() : ''
    const page = await newsListMgr.getThreadReplyList(threadId, anchor, sort_key, sort_value, only_uid)
    if (!page) return null
    listedCount.value = page.total_num
    if (!only_uid) setTotal(page.total_num)
    return { anchor: page.anchor, items: page.list.map((floor) => take(floor, Number(page.anchor))) }
  }

  async function loadForVisitor() {
    const body = await requestBody('cmdH5ThreadCommentList', { thread_id: threadId })
    if (!body) return null
    setTotal(body.total_num)
    return { items: body.info_list.map((floor) => take(floor, 1)), ended: true }
  }

  function setTotal(count: number) {
    totalReplyCount.value = count
    noteFloors(threadId, count)
  }

  /** A floor that also stands among the best ones is the same record there, so that both change together. */
  function take(floor: FloorReply, page: number) {
    const known = hotThreadReplyList.value.find(({ commentId }) => commentId === floor.commentId)
    return Object.assign(known ?? floor, floor, { page })
  }

  async function loadHot() {
    if (isVisitor()) return
    const best = await newsListMgr.getHotThreadReplyList(threadId)
    if (best) hotThreadReplyList.value = best
  }

  /** Starts the list anew with that page. */
  function openAt(page: number, filter = noFilter) {
    run++
    firstPage.value = page
    currFilterItem.value = filter
    return list.restart()
  }

  /** Puts the page before the first one on top of the list. */
  async function addEarlier() {
    const thisRun = ++run
    const page = await loadPage(String(firstPage.value - 2))
    if (!page || thisRun !== run) return
    list.items = [...page.items, ...list.items]
    firstPage.value--
  }

  const replyPageCount = computed(() => Math.max(1, Math.ceil(listedCount.value / PAGE_SIZE)))

  return {
    list,
    hotThreadReplyList,
    totalReplyCount,
    replyPageCount,
    currFilterItem,
    firstPage,
    loadHot,
    openAt,
    addEarlier,
  }
}
