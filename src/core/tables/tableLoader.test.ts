/*
 * Checks how `load` picks the key column of a table document and builds its key list and row map.
 */
import { expect, it } from 'vitest'
import { load } from './tableLoader'

const column = (col_name: string, col_type = 'vindex') => ({ col_name, col_type })

it('keys rows by the first index column; of two rows with one key the later counts', () => {
  const table = load({
    title_info: [column('Name', 'string'), column('Id'), column('Other')],
    data: [
      { Id: 9, Name: 'a' },
      { Id: 2, Name: 'b' },
      { Id: 9, Name: 'c' },
    ],
  })
  // The key list keeps duplicates and file order, while the map holds one row per key, with whole
  // numbers rising. It has no prototype, so "toString" finds nothing.
  expect(table.getKeyList()).toEqual([9, 2, 9])
  expect(table.getRowByKey(9)).toEqual({ Id: 9, Name: 'c' })
  expect(table.getRowByKey('toString')).toBeUndefined()
  expect(Object.keys(table.map_data)).toEqual(['2', '9'])
})

it('keys rows by the column "empty" when no column is an index', () => {
  const table = load({ title_info: [column('Id', 'int')], data: [{ Id: 1, empty: 'x' }] })
  expect(table.getRowByKey('x')).toEqual({ Id: 1, empty: 'x' })
})
