import { computed, onMounted, ref, shallowRef } from 'vue'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { isHiddenCategory, queryPrimary, querySecondary, type ShopCategory } from '@/features/mall'
import type { GoodsInfo } from '../records'
import { goodsInCategory } from './relatedGoods'

const RECOMMENDED: ShopCategory = { id: 0, title: '推荐' }

/** The goods that one can choose from: the recommended ones first, then those of the mall by category. */
export function useGoodsShelves(recommend: () => Promise<GoodsInfo[] | undefined>) {
  const primaries = useRecord(queryPrimary, { auto: false })
  const tabs = computed(() => [RECOMMENDED, ...(primaries.value ?? []).filter(({ title }) => !isHiddenCategory(title))])
  const tab = shallowRef(RECOMMENDED)

  /** The parts of the chosen tab; nothing until they are known */
  const parts = shallowRef<ShopCategory[]>()
  const part = ref(0)

  const goods = usePagedList<GoodsInfo>({
    forEverybody: true,
    async load() {
      const items = await (tab.value === RECOMMENDED ? recommend() : goodsOfPart())
      return items && { items, ended: true }
    },
  })

  onMounted(primaries.refresh) // after the goods, which show first

  /** A category without parts has goods of its own. */
  async function goodsOfPart() {
    const asked = tab.value
    const known = parts.value ?? (await querySecondary(asked.id))
    if (!known || asked !== tab.value) return undefined
    parts.value = known
    return goodsInCategory((known[part.value] ?? asked).id)
  }

  function chooseTab(chosen: ShopCategory) {
    tab.value = chosen
    parts.value = undefined
    return choosePart(0)
  }

  function choosePart(index: number) {
    part.value = index
    return goods.restart()
  }

  return { tabs, tab, parts, part, goods, chooseTab, choosePart }
}
