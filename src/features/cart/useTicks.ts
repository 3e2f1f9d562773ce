import { computed, type Ref, ref, watch } from 'vue'
import { type CartLineId, type CartSupplier, cartKey } from '@/features/mall'

/** Which lines are ticked. A tick stays with its line, wherever a reload puts that, and goes with it. */
export function useTicks(suppliers: Readonly<Ref<CartSupplier[]>>) {
  const lines = computed(() => suppliers.value.flatMap(({ items }) => items))
  const tickedKeys = ref<string[]>([])
  /** "全选" also answers a tap when there is no line to tick. */
  const wasAllTicked = ref(false)

  const isTicked = (line: CartLineId) => tickedKeys.value.includes(cartKey(line))
  const selectedLines = computed(() => lines.value.filter(isTicked))

  watch(lines, () => (tickedKeys.value = selectedLines.value.map(cartKey)))

  function tick(changed: CartLineId[], isWanted: boolean) {
    const keys = changed.map(cartKey)
    const others = tickedKeys.value.filter((key) => !keys.includes(key))
    tickedKeys.value = isWanted ? [...others, ...keys] : others
  }

  return {
    isTicked,
    tick,
    selectedLines,
    isAllSelected: computed(() =>
      lines.value.length ? selectedLines.value.length === lines.value.length : wasAllTicked.value,
    ),
    onChangeAllSelect(isWanted: boolean) {
      wasAllTicked.value = isWanted && lines.value.length === 0
      tick(lines.value, isWanted)
    },
  }
}
