import { computed } from 'vue'

const BATCH = 10

/**
 * The rows of a list that grows at its end, in numbered batches for `CardBatch`. A row stays in its batch when others are
 * removed, since its card would begin anew in another.
 */
export function useBatches<Item extends object>(items: () => Item[]) {
  const numbers = new WeakMap<Item, number>()
  let seen = 0

  return computed(() => {
    const batches = new Map<number, Item[]>()
    for (const item of items()) {
      const number = numbers.get(item) ?? Math.floor(seen++ / BATCH)
      numbers.set(item, number)
      batches.set(number, [...(batches.get(number) ?? []), item])
    }
    return [...batches].map(([number, rows]) => ({ number, rows }))
  })
}
