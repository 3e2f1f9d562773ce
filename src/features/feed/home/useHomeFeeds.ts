import { computed, markRaw, ref, watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { requestBody } from '@/core/client/requests'
import type { ThreadInfo } from '@/core/content/records'
import { onUser, onUserShow } from '@/core/session/currentUser'
import { type ListPage, type PagedList, usePagedList } from '@/core/use/lists/usePagedList'
import { toast } from '@/kit/overlays'
import { onShow, usePage } from '@/kit/pages'
import { toFeedItem } from '../cards/feedItem'
import { followCategory, forceInit } from '../feedMgr'
import { requireNewsListAnchor } from '../newsListMgr'
import type { FeedItem } from '../records'

export type Feed = PagedList<FeedItem>
type Page = ListPage<ThreadInfo>
type Load = (anchor: string) => Promise<Page | undefined>

/** The feeds of the home tab. What the user follows makes one while the server offers it. */
export function useHomeFeeds() {
  let hasUntoldEnd = false
  const recommended = withHeadStart(async (anchor) => {
    const page = await loadRecommended(anchor)
    hasUntoldEnd = page?.ended === true
    return page
  })
  const feeds = { follow: useFeed(loadFollowed), recommend: useFeed(recommended.load) }
  type Tab = keyof typeof feeds
  const tabs = computed<Tab[]>(() => (followCategory.visible ? ['follow', 'recommend'] : ['recommend']))
  const tab = ref<Tab>('recommend')
  let isFollowOutdated = true

  // When the app starts, this request leaves first: the rest can wait until there are cards.
  onUser(() => {
    isFollowOutdated = true
    tab.value = 'recommend'
    recommended.askAhead()
    void feeds.recommend.restart()
  })
  onUserShow(forceInit)

  // An editor names the channel that it has published into, and a follow names none.
  const page = usePage()
  let hasPublished = false
  useEvent(eEventType.INDEX_REFRESH_CATEGORY, (channel) => {
    if (tab.value === 'follow') void feeds.follow.refresh()
    else isFollowOutdated = true
    hasPublished ||= typeof channel === 'string'
  })
  onShow(() => {
    if (!hasPublished) return
    hasPublished = false
    if (tab.value === 'recommend') void page.scroller?.scrollTo(0, 0)
    void feeds.recommend.refreshFromTop()
  })
  watch(tab, () => {
    if (tab.value !== 'follow' || !isFollowOutdated) return
    isFollowOutdated = false
    void feeds.follow.restart()
  })
  watch(tabs, () => {
    if (!tabs.value.includes(tab.value)) tab.value = 'recommend'
  })

  return {
    feeds,
    tabs,
    tab,
    refresh: () => feeds[tab.value].refreshFromTop(),
    /** The reader has come to the end of the recommendations. */
    tellEnd() {
      if (hasUntoldEnd) toast({ title: '没有更多内容了，可以去社区页面看看哦' })
      hasUntoldEnd = false
    },
    /** Not used yet. Loads the next page of the feed. Recommendations can come above the cards that are there. */
    async onNewReachBottom(putOnTop = false) {
      const feed = feeds[tab.value]
      const count = feed.items.length
      await feed.more()
      if (putOnTop && feed === feeds.recommend) feed.items = [...feed.items.slice(count), ...feed.items.slice(0, count)]
    },
    /** Takes out what is gone, or what the user doesn't want to see: one entry, and all of a blocked author. */
    remove(id: string, blockedUid: string | null = null) {
      for (const feed of Object.values(feeds))
        feed.items = feed.items.filter((item) => item.id !== id && item.author_info.uid !== blockedUid)
    },
  }
}

/** Questions and answers have no card here. */
const hasCard = ({ threadId }: ThreadInfo) => !/^[qs]/.test(threadId)

/** The anchor of these feeds is the number of pages that the app has. */
function useFeed(load: Load): Feed {
  async function loadCards(anchor: string): Promise<ListPage<FeedItem> | undefined> {
    const page = await load(anchor)
    if (!page) return
    const next = String(Number(anchor) + 1)
    const entries = page.items.filter(hasCard)
    if (!entries.length && !page.ended) return loadCards(next)
    const position = feed.items.length
    const items = entries.map((entry, i) => markRaw(toFeedItem(entry, position + i)))
    return { items, anchor: next, ended: page.ended }
  }

  const feed: Feed = usePagedList<FeedItem>({ load: loadCards, idOf: ({ id }) => id, forEverybody: true, auto: false })
  return feed
}

/** A list loads a moment after it is told to, which would put its command behind all that the user's arrival sends. */
function withHeadStart(load: Load) {
  let firstPage: ReturnType<Load> | undefined
  return {
    askAhead() {
      firstPage = load('')
    },
    load(anchor: string) {
      const page = firstPage ?? load(anchor)
      firstPage = undefined
      return page
    },
  }
}

async function loadRecommended(anchor: string): Promise<Page | undefined> {
  const page = await requireNewsListAnchor('0', anchor)
  if (!page) return
  const [items, isFinish] = page
  return { items, ended: isFinish === 1 }
}

const FULL_PAGE = 10

async function loadFollowed(anchor: string): Promise<Page | undefined> {
  const body = await requestBody('focusThreadList', { anchor })
  return body && { items: body.threads_list, ended: body.threads_list.length < FULL_PAGE }
}
