import type { ThreadInfo } from '@/core/content/records'
import { viewViewList } from '@/core/content/threads/clientThread'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { toFeedItem } from '../cards/feedItem'
import { getCategoryById, requireOnlyMyCategories } from '../feedMgr'
import type { FeedItem } from '../records'

const SCREENFUL = 10

/** A partition, which knows whether the user follows it, and its cards, each once. */
export function usePartition(id: number) {
  const partition = useRecord(async () => (await requireOnlyMyCategories()) && getCategoryById(id))

  const list = usePagedList({
    forEverybody: true,
    idOf: ({ id }: FeedItem) => id,
    async load(anchor) {
      if (partition.state === 'failed') void partition.refresh()
      const page = await gatherScreenful(id, anchor)
      return page && { ...page, items: page.items.map(toFeedItem) }
    },
  })

  return { partition, list }
}

/** The server's pages may be short, so it is asked again until there is enough, or a page is empty. */
async function gatherScreenful(id: number, from: string) {
  const items: ThreadInfo[] = []
  let anchor = from
  while (items.length < SCREENFUL) {
    const page = await viewViewList(id, anchor)
    if (!page && !items.length) return
    if (!page) break
    if (!page.info_list.length) return { items, anchor, ended: true }
    items.push(...page.info_list)
    anchor = page.anchor
  }
  return { items, anchor, ended: false }
}
