import { ref } from 'vue'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { usePagedList } from '@/core/use/usePagedList'
import { newsListMgr } from '@/features/feed'
import { noFilter } from './floorFilters'
import type { FloorReply } from './records'
import { isVisitor } from './visitor'

export const PAGE_SIZE = 20

/**
 * The replies under a thread: the best ones, and all of them as a run of pages, which may begin with a later one. A
 * visitor gets the first ones as a single page.
 */
export function useFloorPages(threadId: string, starter: () => string) {
  const hotThreadReplyList = ref<FloorReply[]>([])
  const totalReplyCount = ref(0)
  const currFilterItem = ref(noFilter)
  const firstPage = ref(1)
  let run = 0

  /** The anchor of a page is the number of pages before it. */
  const list = usePagedList<FloorReply>({
    auto: false,
    pageSize: PAGE_SIZE,
    load: (anchor) => (isVisitor() ? loadForVisitor() : loadPage(anchor || String(firstPage.value - 1))),
  })

  async function loadPage(anchor: string) {
    const { sort_key, sort_value } = currFilterItem.value
    const only_uid = sort_key === 'floor_master' ? starter() : ''
    const page = await newsListMgr.getThreadReplyList<FloorReply>(threadId, anchor, sort_key, sort_value, only_uid)
    if (!page) return null
    if (!only_uid) totalReplyCount.value = page.total_num
    return { anchor: page.anchor, items: page.list.map((floor) => take(floor, Number(page.anchor))) }
  }

  async function loadForVisitor() {
    const thread = { thread_id: threadId }
    const { data } = await sendRequest<VisitorFloors>(command.cmdH5ThreadCommentList, thread)
    if (!checkRsp(data)) return null
    totalReplyCount.value = data.body.total_num
    return { items: data.body.info_list.map((floor) => take(floor, 1)), ended: true }
  }

  /** A floor that also stands among the best ones is the same record there, so that both change together. */
  function take(floor: FloorReply, page: number) {
    const known = hotThreadReplyList.value.find(({ commentId }) => commentId === floor.commentId)
    return Object.assign(known ?? floor, floor, { page })
  }

  async function loadHot() {
    if (isVisitor()) return
    const best = await newsListMgr.getHotThreadReplyList<FloorReply>(threadId).catch(() => null)
    hotThreadReplyList.value = best ?? []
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

  return { list, hotThreadReplyList, totalReplyCount, currFilterItem, firstPage, loadHot, openAt, addEarlier }
}

interface VisitorFloors {
  total_num: number
  info_list: FloorReply[]
}
