/*
 * Ties the filter, its bounds, the categories and the paged goods together. `filterBy` is the way
 * in for changes: it replaces the filter first and then reloads, since the loaders read the filter
 * when they run.
 */
import { ref, shallowRef, watch } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { requestOwn } from '@/core/user/requestOwn'
import { ALL, categoriesOf, filterOfType, type GoodsFilter, loadBounds, queryOf } from './filter'

/** The goods that a distributor may promote, and what narrows them. The list begins once the bounds are there. */
export function usePromotableGoods() {
  const filter = shallowRef<GoodsFilter>(filterOfType(ALL))
  const times = { needs: USER_AUTH.AUTH_PHONE }
  const bounds = useRecord(loadBounds, times)
  const categories = useRecord(() => categoriesOf(filter.value.type), { auto: false })
  /** Goods stamped after it are new. */
  const promptTs = ref(0)

  const goods = usePagedList({
    ...times,
    async load(anchor) {
      // A load before the bounds arrive yields nothing; the watcher below starts the list again
      // once they are there.
      if (!bounds.value) return
      const body = await requestOwn('cmdMarketPromotionItemQuery', queryOf(filter.value, bounds.value, anchor))
      if (!body) return
      promptTs.value = body.prompt_ts
      return { items: body.list, anchor: body.anchor }
    },
  })
  watch(() => bounds.value, goods.restart)

  function filterBy(changes: Partial<GoodsFilter>) {
    const { type } = changes
    // The defaults of a new type come last and win over a category or sort in the same change.
    // They hold no ranges, so the earlier ones stay.
    filter.value = { ...filter.value, ...changes, ...(type && filterOfType(type)) }
    void (type ? goods.restart() : goods.replace())
    // Categories depend on the type alone, but after a failure any change of the filter tries them
    // again.
    if (type || categories.state === 'failed') void categories.restart()
  }

  return { filter, bounds, categories, goods, promptTs, filterBy }
}
