import { computed, effectScope, shallowRef, watch } from 'vue'
import { userInfo } from '@/core/session/userInfo'
import { useRecord } from '@/core/use/useRecord'
import { shownCategories } from '../categories/categories'
import { queryPrimary } from '../data/categories'
import { shopMainType } from '../enums'
import type { ShopCategory } from '../records'
import { useShelves } from './shelves'
import { type MallPage, useMallPage } from './useMallPage'

/** The pages of the mall tab, one for each primary category, and the shelves of the first. */
export function useMall() {
  const primaries = useRecord(queryPrimary)

  // Pages join after the setup, when their categories arrive, and still have to end with the screen.
  const scope = effectScope()
  const made = new Map<number, MallPage>()
  function pageOf(category: ShopCategory) {
    const page = made.get(category.id) ?? scope.run(() => useMallPage(category))!
    made.set(category.id, page)
    return page
  }

  const pages = computed(() => {
    const builtIn = userInfo.isIosReview ? [shopMainType[0]] : shopMainType
    return [...builtIn, ...shownCategories(primaries.value ?? [])].map(pageOf)
  })
  const first = pageOf(shopMainType[0])
  const current = shallowRef(first)
  const { records, shelves } = useShelves(first.goods)

  function turnTo(index: number) {
    current.value = pages.value[index] ?? current.value
    current.value.open()
  }

  function loadMissing() {
    for (const record of [primaries, ...records]) if (record.state === 'failed') void record.refresh()
    current.value.open()
  }

  function drop(gone: string) {
    for (const { goods } of pages.value) goods.items = goods.items.filter(({ id }) => id !== gone)
  }

  // The screen has one button to retry with, that of the goods. When it helps, the rest is worth another try.
  let hasFailed = false
  watch(
    () => current.value.goods.state,
    (state) => {
      if (state === 'loading') return
      if (hasFailed && state !== 'failed') loadMissing()
      hasFailed = state === 'failed'
    },
  )

  return {
    pages,
    current,
    shelves,
    turnTo,
    loadMissing,
    drop,
  }
}
