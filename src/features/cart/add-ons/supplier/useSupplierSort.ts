import { computed, reactive, ref } from 'vue'
import { eSupplierSort } from './enums'

export interface SortTab {
  name: string
  sort: number
  oneWay?: boolean
}

const FOR_ALL: SortTab[] = [
  { name: '热销', sort: eSupplierSort.sales, oneWay: true },
  { name: '热评', sort: eSupplierSort.comments, oneWay: true },
  { name: '价格', sort: eSupplierSort.price },
]

export const sortTabs = (isDistributor: boolean) =>
  isDistributor ? [...FOR_ALL, { name: '佣金', sort: eSupplierSort.commission }] : FOR_ALL

/** The order of a supplier's goods. A key rises at first, and keeps its direction while another one is chosen. */
export function useSupplierSort() {
  const sort = ref<number>(eSupplierSort.standard)
  const isFalling = reactive<Partial<Record<number, boolean>>>({})

  return {
    order: computed(() => ({ sort: sort.value, is_desc: isFalling[sort.value] ? 1 : 0 })),
    choose(tab: SortTab) {
      if (tab.sort === sort.value && !tab.oneWay) isFalling[tab.sort] = !isFalling[tab.sort]
      sort.value = tab.sort
    },
    reset() {
      sort.value = eSupplierSort.standard
    },
  }
}
