import { push } from '@/kit/pages'
import { isListed, newSearchGoodsList } from '../data/goods'
import { eSearchType } from '../enums'
import { defaultSort } from '../list/sorts'
import type { ProductListItem } from '../records'

const PLACES = 3
/** The category of a collection, which reaches over all of them */
const COLLECTION = -2

/** The first goods of a collection, side by side on the first page of the mall. */
export interface Shelf {
  title: string
  searchType: number
  goods: ProductListItem[]
  /** Whether the shelf leads on to the list of the whole collection */
  hasMore: boolean
}

export const loadNewest = () => loadShelf('最新上架', eSearchType.newest)
export const loadSoonOffShelf = () => loadShelf('即将下架', eSearchType.soonOffShelf)

async function loadShelf(title: string, searchType: number): Promise<Shelf | undefined> {
  const search = { key_words: '', search_type: searchType, category: COLLECTION, anchor: '' }
  const found = (await newSearchGoodsList({ ...search, ...defaultSort(searchType) }))?.item_list
  if (!found) return
  const shown = found.filter(isListed)
  const hasMore = searchType === eSearchType.newest || found.length > PLACES
  return { title, searchType, goods: shown.slice(0, PLACES), hasMore }
}

export const openCollection = ({ title, searchType }: Shelf) =>
  push('/mall-sub-pack/mall-product-list', { secondaryId: -1, searchType, secondaryTitle: title, category: COLLECTION })
