import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { ALL, filterOfType, goodsTypeList, loadBounds, queryOf } from '@/features/promotion'
import { endsByNumber, PAGE_SIZE, requestFound } from '../results/requestFound'

const pageOf = <Row>(body?: { list: Row[]; anchor: string }) =>
  body && { items: body.list, anchor: body.anchor, ended: endsByNumber(body.list, body.anchor) }

/** The goods or apps of a type that a distributor may promote. Bounds that didn't come are asked for by the next search. */
export function useFoundPromotables(word: () => string, searchType?: string) {
  const filter = filterOfType(goodsTypeList.find(({ id }) => id === searchType) ?? ALL)
  const bounds = useRecord(loadBounds)

  return usePagedList({
    auto: false,
    async load(anchor) {
      const keyword = word()
      const limits = await bounds.whenLoaded()
      if (!limits) return
      const query = { ...queryOf(filter, limits, anchor), keyword }
      return pageOf(await requestFound('cmdMarketPromotionItemQuery', query))
    },
  })
}

/** The reviews and diary books that link a goods */
export const useFoundEntries = (word: () => string, item_id: string) =>
  usePagedList({
    auto: false,
    load: async (anchor) =>
      pageOf(await requestFound('marketPromotionDetail', { item_id, keyword: word(), anchor, page_size: PAGE_SIZE })),
  })
