import { onUnmounted, reactive } from 'vue'
import type { PagedList } from '@/core/use/lists/usePagedList'
import type { SearchEntry } from '../entries'
import { useFoundCircles } from './circles'
import { useFoundGoods } from './goods'
import { useFoundApps, useFoundContent, useFoundUsers, useFoundVideos } from './lists'

/** All that one word finds. The lists live as long as the component, and its end also ends the run. */
export function useResults(word: string, entry: SearchEntry) {
  const goods = useFoundGoods(word, entry.offersOtherGoods)
  const apps = useFoundApps(word, entry.hotSearchType)
  const circles = useFoundCircles(word)
  const content = useFoundContent(word, entry.circle?.id)
  const users = useFoundUsers(word)
  const videos = useFoundVideos(word)

  /** The videos wait until their tab is opened. */
  const listsOfRun: PagedList<unknown>[] = entry.circle
    ? [content, users]
    : [goods.list, apps.list, circles.list, content, users]

  let hasEnded = false
  onUnmounted(() => (hasEnded = true))

  /** Loads the first pages in turn, and answers whether the word belongs into the recent searches. */
  async function run() {
    for (const list of listsOfRun) {
      if (hasEnded) return false
      await list.refreshFromTop()
    }
    return [goods.list, apps.list, users].every(({ state }) => state !== 'failed')
  }

  return reactive({ goods, apps, circles, content, users, videos, listsOfRun, run })
}

export type Results = ReturnType<typeof useResults>
