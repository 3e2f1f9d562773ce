import type { GoodsSearch, GoodsSort } from '../commands'
import { eSearchType } from '../enums'

export type Sorting = Pick<GoodsSearch, 'sort' | 'is_desc'>

export interface SortTab {
  name: string
  sort: GoodsSort
  /** The most comes first, and the user can't turn that around. */
  oneWay?: boolean
}

const FOR_ALL: SortTab[] = [
  { name: '热销', sort: 'sell', oneWay: true },
  { name: '热评', sort: 'comment', oneWay: true },
  { name: '价格', sort: 'price' },
]

export const sortTabs = (isDistributor: boolean): SortTab[] =>
  isDistributor ? [...FOR_ALL, { name: '佣金', sort: 'earn' }] : FOR_ALL

/** The order until the user chooses one: the newest goods first, those that go soonest first, else the server's own. */
export function defaultSort(searchType: number): Sorting {
  if (searchType === eSearchType.newest) return { sort: 'ts', is_desc: 1 }
  if (searchType === eSearchType.soonOffShelf) return { sort: 'ts', is_desc: 0 }
  return { sort: '', is_desc: 1 }
}
