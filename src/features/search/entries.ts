import type { SearchEntryType } from '@/components/bars/enums'
import { HotSearchType } from '@/components/bars/search-entry/hotSearchType'
import type { NearSearchKey } from '@/components/inputs/near-search/useNearSearch'
import type { Query } from '@/kit/pages'
import { NO_HOT_WORDS, type SearchTab, searchTabType } from './enums'

/** How the search behaves for the place that has opened it */
export interface SearchEntry {
  firstTab: SearchTab
  /** A HotSearchType, or NO_HOT_WORDS */
  hotSearchType: number
  /** Where its recent searches are kept */
  cacheKey: NearSearchKey
  /** A word without goods shows all goods instead. */
  offersOtherGoods?: boolean
  /** It searches what a distributor may promote, in its first tab alone. */
  isPromotion?: boolean
  /** It searches the content of this circle alone, and offers no words. */
  circle?: { id: string }
}

const HOME: SearchEntry = {
  firstTab: searchTabType.synthesis,
  hotSearchType: HotSearchType.homePage,
  cacheKey: 'nearSearch',
}
const PROMOTION = { hotSearchType: NO_HOT_WORDS, isPromotion: true }

/** A missing or unknown `from` counts as the home tab. */
export function entryOf({ from, hotSearchType = '', circleId = '' }: Query): SearchEntry {
  const askedType = Number.parseInt(hotSearchType, 10)
  const differences: Partial<Record<keyof typeof SearchEntryType, Partial<SearchEntry>>> = {
    mall: {
      firstTab: searchTabType.product,
      hotSearchType: HotSearchType.market,
      cacheKey: 'nearSearchOfMall',
      offersOtherGoods: true,
    },
    course_selection: {
      firstTab: searchTabType.onlineApp,
      hotSearchType: HotSearchType.app,
      cacheKey: 'nearSearchOfOnlineApp',
    },
    community: { firstTab: searchTabType.communities, hotSearchType: HotSearchType.forum },
    onlineApp: { hotSearchType: Number.isNaN(askedType) ? HotSearchType.app : askedType },
    circle: { firstTab: searchTabType.content, circle: { id: circleId } },
    extend_mall: { ...PROMOTION, firstTab: searchTabType.prodExtend, cacheKey: 'nearSearchOfExtendMall' },
    extend_online_app: { ...PROMOTION, firstTab: searchTabType.extendOnlineApp },
    extend_goods_2nd: { ...PROMOTION, firstTab: searchTabType.extendGoods2nd, cacheKey: 'nearSearchOfExtendGoods2nd' },
  }
  return { ...HOME, ...Object.entries(differences).find(([name]) => name === from)?.[1] }
}

export const hasHotWords = ({ hotSearchType, circle }: SearchEntry) => hotSearchType !== NO_HOT_WORDS && !circle
