import { computed, type Ref, ref, watch } from 'vue'
import type { CartSupplier } from '@/features/mall'

/** Which lines are ticked. A tick belongs to its place: after a reload it marks the line that stands there then. */
export function useTicks(suppliers: Readonly<Ref<CartSupplier[]>>) {
  /** By block and row */
  const ticks = ref<boolean[][]>([])
  /** "全选" also answers a tap when there is no line to tick. */
  const wasAllTicked = ref(false)

  const isTicked = (block: number, row: number) => ticks.value[block]?.[row] ?? false

  function retick(tickAt: (block: number, row: number) => boolean) {
    ticks.value = suppliers.value.map(({ items }, block) => items.map((_, row) => tickAt(block, row)))
  }

  watch(suppliers, () => retick(isTicked), { immediate: true, flush: 'sync' })

  const isAllSelected = computed(() => (ticks.value.length ? ticks.value.flat().every(Boolean) : wasAllTicked.value))

  return {
    ticks,
    isAllSelected,
    selectedLines: computed(() =>
      suppliers.value.flatMap(({ items }, block) => items.filter((_, row) => isTicked(block, row))),
    ),
    onChangeAllSelect(isWanted: boolean) {
      wasAllTicked.value = isWanted && ticks.value.length === 0
      retick(() => isWanted)
    },
  }
}
