import { computed } from 'vue'

const BATCH = 10

/**
 * The rows of a list that grows, in numbered batches for `CardBatch`. A row stays in its batch when others are removed,
 * since its card would begin anew in another.
 */
export function useBatches<Item extends object>(items: () => Item[]) {
  const numbers = new WeakMap<Item, number>()
  let latest = 0
  let room = 0

  /** New rows fill the latest batch only right behind it: a page may also come on top. */
  function numberNew(item: Item, above?: number) {
    if (!room || above !== latest) {
      latest++
      room = BATCH
    }
    room--
    numbers.set(item, latest)
    return latest
  }

  return computed(() => {
    const batches = new Map<number, Item[]>()
    let above: number | undefined
    for (const item of items()) {
      above = numbers.get(item) ?? numberNew(item, above)
      batches.set(above, [...(batches.get(above) ?? []), item])
    }
    return [...batches].map(([number, rows]) => ({ number, rows }))
  })
}
