/*
 * Checks how rows are numbered into batches while the list changes. Numbers are given when the
 * computed is read, so `ids()` has to run between two changes.
 */
import { expect, test } from 'vitest'
import { ref } from 'vue'
import { useBatches } from './useBatches'

const rowsFrom = (first: number, length: number) => Array.from({ length }, (_, i) => ({ id: first + i }))

test('rows keep their batch while the list grows and loses some', () => {
  const items = ref(rowsFrom(0, 12))
  const batches = useBatches(() => items.value)
  const ids = () => batches.value.map(({ rows }) => rows.map(({ id }) => id).join(' '))
  expect(ids()).toEqual(['0 1 2 3 4 5 6 7 8 9', '10 11'])

  // The batch of 7 8 9 is not filled up again; 10 11 has room for eight more, so 20 opens a third.
  items.value = [...items.value.slice(7), ...rowsFrom(12, 9)]
  expect(ids()).toEqual(['7 8 9', '10 11 12 13 14 15 16 17 18 19', '20'])

  // The rows on top open a fourth batch. 21 then stands behind the third, no longer the latest,
  // and gets a fifth despite the room there.
  items.value = [...rowsFrom(30, 2), ...items.value, ...rowsFrom(21, 1)]
  expect(ids()).toEqual(['30 31', '7 8 9', '10 11 12 13 14 15 16 17 18 19', '20', '21'])
})
