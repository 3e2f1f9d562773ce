import { eThreadSortType } from '@/core/content/enums'
import type { CircleTop } from './commands'

interface SortTab {
  name: string
  sortType: number
}

export const NEWEST = eThreadSortType.newestPublished

/** The orders in which a circle's threads can be read; questions and essence only where it has some. */
export const sortTabs = (circle?: Pick<CircleTop, 'count_ask' | 'count_good'>): SortTab[] => [
  { name: '最新发布', sortType: NEWEST },
  { name: '最新回复', sortType: eThreadSortType.newestReply },
  ...(circle?.count_ask ? [{ name: '问答', sortType: eThreadSortType.questions }] : []),
  ...(circle?.count_good ? [{ name: '精华', sortType: eThreadSortType.essence }] : []),
]
