import { computed, reactive, ref } from 'vue'
import { type SortTab as MallSortTab, sortTabs as mallSortTabs } from '@/features/mall'
import { eSupplierSort } from './enums'

export type SortTab = Omit<MallSortTab, 'sort'> & { sort: number }

const { standard, sales, comments, price, commission } = eSupplierSort
const NUMBERS = { '': standard, ts: standard, sell: sales, comment: comments, price, earn: commission }

/** The mall's own tabs; a supplier's list names their orders by number. */
export const sortTabs = (isDistributor: boolean): SortTab[] =>
  mallSortTabs(isDistributor).map((tab) => ({ ...tab, sort: NUMBERS[tab.sort] }))

/** The order of a supplier's goods. A key rises at first, and keeps its direction while another one is chosen. */
export function useSupplierSort() {
  const sort = ref<number>(standard)
  const isFalling = reactive<Partial<Record<number, boolean>>>({})

  return {
    order: computed(() => ({ sort: sort.value, is_desc: isFalling[sort.value] ? 1 : 0 })),
    choose(tab: SortTab) {
      if (tab.sort === sort.value && !tab.oneWay) isFalling[tab.sort] = !isFalling[tab.sort]
      sort.value = tab.sort
    },
    reset() {
      sort.value = standard
    },
  }
}
