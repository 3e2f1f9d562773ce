import { computed } from 'vue'
import type { PagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { push } from '@/kit/pages'
import { isListed, newSearchGoodsList } from '../data/goods'
import { eSearchType } from '../enums'
import { defaultSort } from '../list/sorts'
import type { ProductListItem } from '../records'

export const PLACES = 3
/** The category of a collection, which reaches over all of them */
const COLLECTION = -2

const COLLECTIONS = [
  { title: '最新上架', searchType: eSearchType.newest },
  { title: '即将下架', searchType: eSearchType.soonOffShelf },
]

/** The first goods of a collection, side by side on the first page of the mall. */
export interface Shelf {
  title: string
  searchType: number
  /** Nothing while they are on their way, or couldn't be loaded */
  goods?: ProductListItem[]
  /** Whether the shelf leads on to the list of the whole collection */
  hasMore?: boolean
  /** There once it has failed */
  retry?(): void
}

/** A shelf keeps its place over the list until it is known to be empty. */
export function useShelves(list: PagedList<unknown>) {
  const records = COLLECTIONS.map(({ searchType }) => useRecord(() => loadShelf(searchType), { everyShow: true }))

  const shelves = computed(() => {
    const below = list.items.length ? 'there' : list.state
    return COLLECTIONS.flatMap((collection, place): Shelf[] => {
      const { value, state, refresh } = records[place]!
      if (value) return value.goods.length ? [{ ...collection, ...value }] : []
      // Where nothing at all has come, the button of the list stands for the whole page.
      if (below === 'failed') return []
      return [{ ...collection, retry: state === 'failed' && below !== 'loading' ? refresh : undefined }]
    })
  })

  return { records, shelves }
}

async function loadShelf(searchType: number) {
  const search = { key_words: '', search_type: searchType, category: COLLECTION, anchor: '' }
  const found = (await newSearchGoodsList({ ...search, ...defaultSort(searchType) }))?.item_list
  if (!found) return
  const shown = found.filter(isListed)
  const hasMore = searchType === eSearchType.newest || found.length > PLACES
  return { goods: shown.slice(0, PLACES), hasMore }
}

export const openCollection = ({ title, searchType }: Shelf) =>
  push('/mall-sub-pack/mall-product-list', { secondaryId: -1, searchType, secondaryTitle: title, category: COLLECTION })
