/*
 * Runs `useHomeFeeds` inside a mounted component against a fake server and watches the two feeds
 * through their state, their items and the anchors they ask for. `openHome` sets the scene for
 * each test: the tab is mounted first and the user arrives afterwards. Most steps are
 * asynchronous, so the tests wait for a state or a request before they go on.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { setMyFollowedUser } from '@/core/content/people/follows'
import { userInfo } from '@/core/session/userInfo'
import { hideToast } from '@/kit/overlays/notices'
import { fakeServer, rawReply, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { forceInit } from '../feedMgr'
import { useHomeFeeds } from './useHomeFeeds'

const entry = (threadId: string) => ({ threadId, thumbnails: [], author_info: { uid: 'friend' } })
/**
 * The anchor is the number of the page: "" counts as 0 and gives t0 to t9 for a count of 10, "1"
 * gives t10 to t19. Ids therefore don't repeat between pages.
 */
const entries = (count: number, anchor = '') =>
  Array.from({ length: count }, (_, i) => entry(`t${Number(anchor) * count + i}`))
const offer = (is_focus_list: number) => ({
  is_focus_list,
  feeds_channels: [],
  label_school: [],
  school_tags: [],
  focus_list: [],
  focus_ask_list: [],
})

/**
 * The fake server reads both at each request, so a test can change them after `openHome`.
 */
let isFollowOffered: number
let isFinish: number
let close = () => {}
// The arrow function looks `close` up when the test ends; passing `close` itself would bind the
// empty function it starts with.
afterEach(() => close())

/** The home tab is there before the server knows the user. */
function openHome(followed = 10) {
  isFollowOffered = 1
  isFinish = 0
  const server = fakeServer({
    cmdCommunityInit: () => offer(isFollowOffered),
    // The anchor in the answer stays "x", so a feed that sent it back instead of counting its
    // pages would be noticed.
    getViewInfoList: ({ anchor }) => ({ anchor: 'x', info_list: entries(10, anchor), is_finish: isFinish }),
    focusThreadList: ({ anchor }) => ({ threads_list: entries(followed, anchor) }),
    focusUser: { cur_state: 1 },
  })
  userInfo.commit('restoreLocal', {})
  let home!: ReturnType<typeof useHomeFeeds>
  // The composable is called within `setup`, where Vue can tie its hooks and watchers to the
  // component. The render function shows nothing, as the tests look at the returned state.
  const setup = () => {
    home = useHomeFeeds()
    return () => null
  }
  const { page, ...shown } = showOnPage({ setup })
  close = shown.close
  // Comes after mounting on purpose: the feeds have to start when the user arrives, not when the
  // tab is made.
  actAs()
  const anchors = (name: 'getViewInfoList' | 'focusThreadList') => server.sent(name).map(({ anchor }) => anchor)
  return { ...home, page, anchors, server }
}

it('asks for the first cards ahead of all else that the arrival of the user sends', async () => {
  const { server } = openHome()
  await vi.waitFor(() =>
    expect(server.arrived.map(({ name }) => name)).toEqual(['getViewInfoList', 'cmdCommunityInit']),
  )
})

it('recommends page after page by their number, and tells once of the end when the reader comes there', async () => {
  const { feeds, anchors, tellEnd } = openHome()
  const { recommend } = feeds
  await vi.waitFor(() => expect(recommend.state).toBe('more'))
  await recommend.more()
  isFinish = 1
  await recommend.more()
  // The feed has ended by now, so this call sends nothing: three anchors and 3 × 10 = 30 items.
  await recommend.more()
  expect(anchors('getViewInfoList')).toEqual(['', '1', '2'])
  expect([recommend.state, recommend.items.length]).toEqual(['ended', 30])
  expect(new Set(recommend.items.map(({ vforkey }) => vforkey)).size).toBe(30)
  // The first round doesn't call `tellEnd` and shows that reaching the end in itself is silent.
  // Hiding the toast after each round keeps an old text from being read as a new one.
  const told = Array.from({ length: 3 }, (_, visit) => {
    if (visit) tellEnd()
    const text = toastText()
    hideToast()
    return text
  })
  expect(told).toEqual(['', '没有更多内容了，可以去社区页面看看哦', ''])
})

it('can put the next recommendations on top, but not what the user follows', async () => {
  const { feeds, tab, tabs, onNewReachBottom } = openHome()
  // `vforkey` begins with the position, and parsing stops at the hyphen: "12-t12" gives 12.
  const positions = () => feeds[tab.value].items.map(({ vforkey }) => Number.parseInt(vforkey, 10))
  await vi.waitFor(() => expect([feeds.recommend.state, tabs.value.length]).toEqual(['more', 2]))
  await onNewReachBottom(true)
  // The second page holds positions 10 to 19. Put on top, it makes the list begin with 10, and the
  // first page's 0 moves to index 10.
  expect([positions()[0], positions()[10]]).toEqual([10, 0])

  tab.value = 'follow'
  await vi.waitFor(() => expect(feeds.follow.state).toBe('more'))
  await onNewReachBottom(true)
  // Same call, other feed: the page is added below, so the order stays 0, then 10.
  expect([positions()[0], positions()[10]]).toEqual([0, 10])
})

it('adds no card a second time when others have published meanwhile', async () => {
  const { feeds, server } = openHome()
  await vi.waitFor(() => expect(feeds.recommend.state).toBe('more'))
  // Two new entries have pushed t8 and t9 onto the second page. They are known already, so t10
  // alone is added and the ids run from t0 to t10.
  server.answer({ getViewInfoList: { anchor: 'x', info_list: [entry('t8'), entry('t9'), entry('t10')] } })
  await feeds.recommend.more()
  expect(feeds.recommend.items.map(({ id }) => id)).toEqual(entries(11).map(({ threadId }) => threadId))
})

it('passes over pages of what has no card, and is empty when nothing has one', async () => {
  const { feeds, server, anchors } = openHome()
  const answers = (count: number) => Array.from({ length: count }, (_, i) => entry(`s${i}`))
  // Ids with "s" are answers, which get no card here. The first page is full but yields nothing to
  // show, so the feed goes on to anchor "1" by itself.
  server.answer({ focusThreadList: ({ anchor }) => ({ threads_list: anchor ? [entry('t1')] : answers(10) }) })
  await feeds.follow.refresh()
  expect([feeds.follow.items.map(({ id }) => id), anchors('focusThreadList')]).toEqual([['t1'], ['', '1']])
  // Three entries are less than a full page, so there is nothing further to ask for, and the feed
  // is empty instead of ended.
  server.answer({ focusThreadList: { threads_list: answers(3) } })
  await feeds.follow.refresh()
  expect(feeds.follow.state).toBe('empty')
})

it.each([
  ['a refusal', refusal(99)],
  ['a page without entries or an end', {}],
  ['a reply that is no JSON', rawReply('<html>')],
])('offers a retry after %s, which is not the end', async (_, getViewInfoList) => {
  const { feeds, server } = openHome()
  await vi.waitFor(() => expect(feeds.recommend.state).toBe('more'))
  server.answer({ getViewInfoList })
  // The first page has loaded, so the failure hits a feed that already has cards.
  await feeds.recommend.more()
  expect(feeds.recommend.state).toBe('failed')
  expect(toastText()).not.toContain('没有更多内容')
})

// These answers carry no mark of the end, so the feed judges by the size of the page: ten are a
// full one and may have a successor, nine are the last.
it.each([
  [10, 'more'],
  [9, 'ended'],
  [0, 'empty'],
])('takes a page of %i followed entries for "%s"', async (count, state) => {
  const { feeds } = openHome(count)
  await feeds.follow.refresh()
  expect(feeds.follow.state).toBe(state)
})

it('has a feed of what the user follows while the server offers it', async () => {
  const { tabs, tab } = openHome()
  await vi.waitFor(() => expect(tabs.value).toEqual(['follow', 'recommend']))
  expect(tab.value).toBe('recommend')
  tab.value = 'follow'
  // Withdrawn while its tab is open: the choice has to fall back to a tab that still exists.
  isFollowOffered = 0
  await forceInit()
  await nextTick()
  expect([tabs.value, tab.value]).toEqual([['recommend'], 'recommend'])
})

it('loads that feed when it is opened, and anew after the user has followed somebody', async () => {
  const { tab, tabs, anchors } = openHome()
  await vi.waitFor(() => expect(tabs.value).toHaveLength(2))
  const turnTo = async (name: typeof tab.value) => {
    tab.value = name
    // Watchers run once per tick. Without this pause, turning to a tab and back would look like no
    // change at all.
    await nextTick()
  }
  await turnTo('follow')
  await turnTo('recommend')
  await turnTo('follow')
  await turnTo('recommend')
  await setMyFollowedUser('other', 1)
  await turnTo('follow')
  // Three openings make two requests: the second one finds the feed loaded, and the third comes
  // after the user has followed somebody.
  await vi.waitFor(() => expect(anchors('focusThreadList')).toEqual(['', '']))
})

it('follows at once what the user does about an author: without the unfollowed, and without all of a blocked one', async () => {
  const { feeds, tab, tabs, anchors, remove } = openHome()
  await vi.waitFor(() => expect([feeds.recommend.state, tabs.value.length]).toEqual(['more', 2]))
  tab.value = 'follow'
  await vi.waitFor(() => expect(feeds.follow.state).toBe('more'))
  await setMyFollowedUser('friend', 0)
  // The tab is open this time, so the feed loads again at once instead of at the next opening.
  await vi.waitFor(() => expect(anchors('focusThreadList')).toEqual(['', '']))

  // An id alone takes away that one card and leaves t1 to t9, although they share its author.
  remove('t0')
  expect(feeds.recommend.items).toHaveLength(9)
  // Gives t1 another author, so that it is the one card to survive when those of "friend" go with
  // t5.
  feeds.recommend.items[0]!.author_info = { ...feeds.recommend.items[0]!.author_info, uid: 'other' }
  remove('t5', 'friend')
  expect(feeds.recommend.items.map(({ id }) => id)).toEqual(['t1'])
})

it('begins anew when the user comes back from publishing, but not from following somebody', async () => {
  const { feeds, page, anchors } = openHome()
  page.load()
  await vi.waitFor(() => expect(feeds.recommend.state).toBe('more'))
  page.hide()
  // Following somebody while the page is hidden must leave the recommendations as they are when it
  // shows again.
  await setMyFollowedUser('other', 1)
  page.show()
  page.hide()
  sendEvent(eEventType.INDEX_REFRESH_CATEGORY, '13')
  // The event has arrived, but the page is still hidden: the new load waits until it is shown.
  expect(anchors('getViewInfoList')).toEqual([''])
  page.show()
  await vi.waitFor(() => expect(anchors('getViewInfoList')).toEqual(['', '']))
})
