/*
 * Runs useFloors inside a mounted component against a fake thread of 45 floors, which the server
 * cuts into pages 1-20, 21-40 and 41-45. Most checks compare the range of floors on show, the
 * anchors that were asked for and the element that was scrolled to. The role of the user and the
 * reply editor are shared between tests, so each test begins signed in and sets up the editor
 * where it needs it.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import type { FloorReply } from '@/core/content/comments/records'
import { EditorType } from '@/core/content/writing/editorType'
import { USER_AUTH } from '@/core/session/userAuth'
import { editorMgr } from '@/features/publishing'
import { scrollToElement } from '@/kit/browser/measure'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { floorFilters, noFilter } from './floorFilters'
import { type Floors, useFloors } from './useFloors'

// Scrolling is replaced by a mock, so that a test can read which floor was the target.
vi.mock('@/kit/browser/measure', async (original) => ({ ...(await original<object>()), scrollToElement: vi.fn() }))

const author = (number: number) => ({ uid: `u${number}`, name: '', portrait: '', badge: '', fans_num: 0, children: [] })

/** The author of each floor is called as it; every floor quotes the one before. */
const floor = (number: number) => ({
  commentId: `c${number}`,
  floor: number,
  author_info: author(number),
  contentHtml: '[]',
  likes: number,
  rel: { floor: number - 1, author_info: author(number - 1), content: '[]', is_block: 0, is_deleted: 0 },
})

const ALL = Array.from({ length: 45 }, (_, index) => floor(index + 1))
const HOT = 3

/** Opens the floors of a thread by the author of floor 30. */
async function open(wanted?: number, total = ALL.length) {
  // An anchor is the number of pages before the wanted one: '1' starts at index 20, which is floor
  // 21, and the reply carries '2' for the next page. A total of 20 leaves out floor 30, so the
  // starter has no floor at all.
  const server = fakeServer({
    threadReplyList({ anchor, essence, only_uid }) {
      const start = Number(anchor) * 20
      const all = ALL.slice(0, total).filter(({ author_info }) => !only_uid || author_info.uid === only_uid)
      // Each reply carries fresh copies, so a change to a listed floor can't reach ALL or pass to
      // the best list through a shared object.
      const list = essence ? [floor(HOT)] : structuredClone(all.slice(start, start + 20))
      return { anchor: String(Number(anchor) + 1), list, total_num: all.length }
    },
    cmdH5ThreadCommentList: { total_num: 45, info_list: ALL.slice(0, 30) },
  })
  let floors!: Floors
  const { page } = showOnPage({
    setup() {
      // The composable is called in setup because it follows the life of a page. Mounting runs
      // setup at once, so floors is set before load is called.
      floors = useFloors('t1', () => 'u30')
      return () => null
    },
  })
  await floors.load(wanted)
  return {
    floors,
    page,
    shown: () => `${floors.list.items[0]?.floor}-${floors.list.items.at(-1)?.floor}`,
    // Requests for the best floors are left out, as they don't belong to the run of pages.
    anchors: () => server.sent('threadReplyList').flatMap(({ essence, anchor }) => (essence ? [] : anchor)),
  }
}

const find = (floors: Floors, number: number) => floors.list.items.find((one) => one.floor === number)!

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})

// The visitor's list ends with floor 30, so after signing in the list opens at page 2 and scrolls
// to that floor. The next load has forgotten the place and starts at page 1.
it('goes on where a visitor was who has signed in, once', async () => {
  actAs(USER_AUTH.VISTOR)
  const { floors, page, shown } = await open()
  page.load()
  page.hide()
  actAs()
  page.show()
  await floors.load()
  expect(shown()).toBe('21-45')
  expect(scrollToElement).toHaveBeenLastCalledWith('.reply-c30')
  await floors.load()
  expect(shown()).toBe('1-20')
})

// Floor 25 is on page 2, so anchor '1' is asked for first and '2' after it. The thread itself
// stays hidden until page 1 is on top. Adding that page scrolls to floor 21, which was the first
// one before, so that the reader keeps the place.
it('begins with the page of a wanted floor, and goes on in both directions', async () => {
  const { floors, shown, anchors } = await open(25)
  expect([anchors(), floors.showThread, floors.replyPageCount]).toEqual([['1', '2'], false, 3])
  expect(scrollToElement).toHaveBeenLastCalledWith('.reply-c25')
  await floors.list.more()
  expect([shown(), floors.list.state]).toEqual(['21-45', 'ended'])

  await floors.getPreThreadReply()
  expect([anchors().at(-1), shown(), floors.showThread]).toEqual(['0', '1-45', true])
  expect(scrollToElement).toHaveBeenLastCalledWith('.reply-c21')
})

// Floor 41 opens page 3 with its 5 floors. Two calls at once add page 2 a single time, which makes
// 25 floors and not 45.
it('adds an earlier page once, however often it is asked for, and not after a jump', async () => {
  const { floors, shown } = await open(41)
  await Promise.all([floors.getPreThreadReply(), floors.getPreThreadReply()])
  expect([shown(), floors.list.items.length]).toEqual(['21-45', 25])
  await Promise.all([floors.getPreThreadReply(), floors.onSelectPage(1)])
  expect([shown(), floors.showThread]).toEqual(['1-20', true])
})

// The filter leaves one floor and so one page, while the total stays at 45. Choosing a page keeps
// the filter. Asking for floor 41 drops it, as that floor isn't by the starter, and shows the 5
// floors of page 3.
it('shows the floors of the starter on pages of their own, until a floor is asked for', async () => {
  const { floors, anchors } = await open(41)
  const [onlyStarter] = floorFilters
  await floors.onFilterChange(onlyStarter!)
  expect(floors.list.items.map(({ floor }) => floor)).toEqual([30])
  expect([anchors().at(-1), floors.showThread, floors.totalReplyCount]).toEqual(['0', true, 45])
  await floors.onSelectPage(1)
  expect([floors.list.items.length, floors.replyPageCount]).toEqual([1, 1])
  await floors.onSelectFloor(41)
  expect([floors.currFilterItem, floors.list.items.length, floors.replyPageCount]).toEqual([noFilter, 5, 3])

  const other = await open(undefined, 20)
  await other.floors.onFilterChange(onlyStarter!)
  expect(toastText()).toBe('楼主暂未发言')
})

// Floor 4 quotes floor 3, so blocking the author of floor 3 must also mark that quote.
it('hides a blocked user everywhere, in quotes and among the best too', async () => {
  const { floors } = await open()
  floors.onBlackUser(`u${HOT}`)
  const blocked = (list: FloorReply[]) => list.filter(({ is_block }) => is_block).map(({ floor }) => floor)
  expect([blocked(floors.list.items), blocked(floors.hotThreadReplyList)]).toEqual([[HOT], [HOT]])
  expect(floors.list.items.filter(({ rel }) => rel.is_block).map(({ floor }) => floor)).toEqual([HOT + 1])
})

// The server sends floor 3 twice as separate objects, so the new count shows in the best list only
// if the two were merged into one record.
it('keeps one record of a floor that stands in both lists', async () => {
  const { floors } = await open()
  find(floors, HOT).likes = 99
  expect([floors.hotThreadReplyList[0]?.likes, floors.getReplyIsHot(find(floors, HOT))]).toEqual([99, true])
  expect(floors.getReplyIsHot(find(floors, 4))).toBe(false)
})

it('follows the editor, but not what it does for other threads', async () => {
  const { floors } = await open()
  const editor = editorMgr.getEditor(EditorType.Reply)
  // The event itself doesn't name a thread; the one the editor was started for decides. A jump to
  // floor 44 would open page 3 and hide the thread, so showThread must still be true here.
  editor.start({ thread_id: 't2', ref_id: '' })
  sendEvent(eEventType.POST_THREAD_REPLY, { floor: 44 })
  expect(floors.showThread).toBe(true)
  editor.start({ thread_id: 't1', ref_id: '' })
  sendEvent(eEventType.POST_THREAD_REPLY, { floor: 44 })
  await vi.waitFor(() => expect(scrollToElement).toHaveBeenLastCalledWith('.reply-c44'))

  // An edit is matched by the id of the comment in the editor. Floor 45 is on the page that the
  // jump to floor 44 has loaded.
  editor.articleId = 'c45'
  sendEvent(eEventType.EDIT_THREAD_REPLY, '["new"]')
  expect(floors.list.items.filter(({ contentHtml }) => contentHtml === '["new"]').map(({ floor }) => floor)).toEqual([
    45,
  ])
})

// The visitor gets 30 floors in one piece, though the total says 45. The wanted floor is found in
// that list, with no page of its own to open, and no best floors are shown.
it('gives a visitor one list without an end to load', async () => {
  actAs(USER_AUTH.VISTOR)
  const { floors, shown } = await open(25)
  expect([shown(), floors.list.state, floors.totalReplyCount]).toEqual(['1-30', 'ended', 45])
  expect([floors.showThread, floors.hotThreadReplyList]).toEqual([true, []])
  expect(scrollToElement).toHaveBeenLastCalledWith('.reply-c25')
})
