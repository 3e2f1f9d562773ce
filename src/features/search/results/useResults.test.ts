/*
 * Runs whole searches through `useResults` against a fake server: which lists a run asks for,
 * where each of them ends, and what the failure of one does to the rest. `open` sets up default
 * answers that a test can override, and mounts the search on a page. The tests then compare what
 * the server was asked with what the lists hold.
 */
import { expect, onTestFinished, test } from 'vitest'
import { noteGone } from '@/core/client/gone'
import { isMarked } from '@/core/content/people/marks'
import { errorCode } from '@/core/server/errorCode'
import { userInfo } from '@/core/session/userInfo'
import { sensitiveWords } from '@/core/tables/texts'
import { eProductType } from '@/features/mall'
import { hideToast } from '@/kit/overlays'
import type { Query } from '@/kit/pages'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { threadEntry } from '@/testing/threads'
import { actAs, toastText } from '@/testing/user'
import { entryOf } from '../entries'
import { type Results, useResults } from './useResults'

const REFUSED = refusal(errorCode.ERR_WEIXIN_CONTENT_SECURITY)
/**
 * `first` shifts the ids, so that a second page doesn't repeat the first: threads(9, 10) gives t10
 * to t18.
 */
const threads = (count: number, first = 0) =>
  Array.from({ length: count }, (_, place) => ({ ...threadEntry(`t${first + place}`), content_type: 1 as const }))

function open(query: Query = {}, answers: Answers = {}) {
  // By default the lists end for different reasons: circles by a short page, users by the empty
  // anchor. The content has a full page of 10 and goes on.
  const server = fakeServer({
    shopItemSearch: { item_list: [{ id: 'lamp' }], anchor: '1' },
    queryOnlieApp: { list: [], item_list: [], anchor: '0' },
    cmdSearchCircle: { circle_list: [{ _id: 'c1', is_focus: 0 }], anchor: '1' },
    cmdSearchContentList: { content_list: threads(10), anchor: '1' },
    searchUser: { user_list: [{ uid: 'ann' }, { uid: 'bo' }], anchor: '' },
    getMyRelations: { focus_list: ['bo'] },
    ...answers,
  })
  let results!: Results
  // The composable has to run inside a component, so a page that draws nothing calls it in its
  // `setup`.
  const { page, close } = showOnPage({
    setup() {
      results = useResults('灯', entryOf(query))
      return () => null
    },
  })
  return { server, results, page, close, asked: () => server.arrived.map(({ name }) => name) }
}

test('each list has its own end, and asks for nothing after it', async () => {
  const { server, results } = open()
  expect(await results.run()).toBe(true)
  // The relations are there by the time the run is over: `focus_list` holds bo but not ann.
  expect(results.users.items.map(({ uid }) => isMarked('user', uid))).toEqual([false, true])

  server.arrived.length = 0
  server.answer({ cmdSearchContentList: { content_list: threads(9, 10), anchor: '2' } })
  // Circles and users have ended and ask for nothing. The first `more` of the content brings 9
  // rows, fewer than 10, which ends it, so the second one sends no request; 10 and 9 make the 19
  // below.
  for (const list of [results.circles.list, results.users, results.content, results.content]) await list.more()
  expect(server.arrived.map(({ data }) => data)).toEqual([{ search_key: '灯', anchor: '1' }])
  expect(results.content.items).toHaveLength(19)
})

test('a thread that was deleted on its page is gone from the content and the videos', async () => {
  actAs()
  // One set of records serves both lists: content is known by `threadId`, a video by `id`.
  const found = threads(2, 100).map((thread) => ({ ...thread, id: thread.threadId }))
  const { results } = open(
    {},
    { cmdSearchContentList: { content_list: found }, cmdSearchVideoThreadList: { thread_list: found } },
  )
  const lists = [results.content, results.videos]
  for (const list of lists) await list.refresh()

  noteGone('t100')
  expect(lists.map(({ items }) => items.map(({ id }) => id))).toEqual([['t101'], ['t101']])
})

test('a circle is searched for content and users only, and its content shows when the users fail', async () => {
  const { server, results, asked } = open({ from: 'circle', circleId: 'c7' }, { searchUser: offline })
  await results.run()
  // The order counts as well: the content is asked for before the users.
  expect(asked()).toEqual(['cmdSearchContentList', 'searchUser'])
  expect(server.sent('cmdSearchContentList')[0]?.circle).toBe('c7')
  expect(results.content.items).toHaveLength(10)
})

// The last two columns tell whether the run still answers true, and whether the toast blames the
// word. A missing answer fails the run without blaming the word, and refused circles don't fail it
// at all.
test.each([
  ['shopItemSearch', REFUSED, false, true],
  ['shopItemSearch', offline, false, false],
  ['queryOnlieApp', REFUSED, false, true],
  ['searchUser', REFUSED, false, true],
  ['cmdSearchCircle', REFUSED, true, false],
])('a failure of %s (case %#) leaves the other lists', async (name, answer, isKept, blamesTheWord) => {
  // A toast left by the case before would pass for one of this case.
  hideToast()
  const { results } = open({}, { [name]: answer })
  expect(await results.run()).toBe(isKept)
  expect(toastText() === (await sensitiveWords())).toBe(blamesTheWord)
  expect(results.listsOfRun.filter(({ state }) => state === 'failed')).toHaveLength(1)
})

test('a run that was replaced asks for no further list', async () => {
  const { results, close, asked } = open()
  const run = results.run()
  // The page closes before the first request has been answered, so the run has to notice it on its
  // way on.
  close()
  expect(await run).toBe(false)
  expect(asked()).toEqual(['shopItemSearch'])
})

// The columns are the entry, the goods found without a word, the words asked for in turn, and the
// ids shown. In the first row '灯' finds nothing, '' brings the bag, and `more` asks with '' again
// but gets the same bag, which is dropped. In the second, '' finds nothing either, so the list has
// ended. The entry 'index' has no fallback.
test.each([
  ['mall', [{ id: 'bag' }], ['灯', '', ''], ['bag']],
  ['mall', [], ['灯', ''], []],
  ['index', [{ id: 'bag' }], ['灯'], []],
])('without goods, the entry %s falls back once to %j', async (from, others, words, shown) => {
  const { server, results } = open(
    { from },
    { shopItemSearch: ({ key_words }) => ({ item_list: key_words ? [] : others, anchor: '1' }) },
  )
  await results.run()
  await results.goods.list.more()
  expect(server.sent('shopItemSearch').map(({ key_words }) => key_words)).toEqual(words)
  expect(results.goods.list.items.map(({ id }) => id)).toEqual(shown)
  // The fallback concerns the goods alone; the content is still searched for the word.
  expect(server.sent('cmdSearchContentList')[0]?.search_key).toBe('灯')
})

test('in review mode the goods pass over hidden pages, and offer no chip for courses', async () => {
  const cat_list = ['图书', '视频课程'].map((name, id) => ({ id, name }))
  const { results } = open(
    {},
    {
      // The first page holds just a course, which review mode hides, so its anchor '1' is followed
      // at once to the page with the lamp.
      shopItemSearch: ({ anchor }) =>
        anchor
          ? { item_list: [{ id: 'lamp', type: eProductType.Substantive }], anchor: '0' }
          : { item_list: [{ id: 'lesson', type: eProductType.Course }], anchor: '1', cat_list },
    },
  )
  userInfo.commit('isIosReview', true)
  // `userInfo` outlives the test, so the flag is put back even when an expectation fails.
  onTestFinished(() => userInfo.commit('isIosReview', false))
  await results.run()
  expect(results.goods.list.items.map(({ id }) => id)).toEqual(['lamp'])
  // The chips come from the first page, although none of its goods are shown.
  expect(results.goods.categories.map(({ name }) => name)).toEqual(['全部', '图书'])
})
