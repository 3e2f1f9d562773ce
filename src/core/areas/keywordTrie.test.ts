/*
 * Checks where a search of MgrDFAPattern may start, which texts find nothing, and that names load
 * only once.
 */
import { expect, it } from 'vitest'
import { MgrDFAPattern } from './keywordTrie'

it.each([
  ['海淀', [2]],
  ['北京', [1, 2, 3]],
  ['京市-', [2, 3]],
  ['上海', []],
  ['北京海', []],
  ['', []],
  [undefined, []],
])('finds the names that contain %s', (text, values) => {
  const names = new MgrDFAPattern<number>()
  names.InitByMap(
    new Map([
      ['北京市', 1],
      ['北京市-海淀区', 2],
      ['北京市-朝阳区', 3],
    ]),
  )
  // Sorted because answers come by length, then by unit: "北京市" gives 1, 3, 2, as 朝 precedes 海.
  expect(names.GetAllContainingFields(text).sort()).toEqual(values)
})

it('answers a name once that contains the text twice, and loads only once', () => {
  const names = new MgrDFAPattern<string>()
  expect(names.InitByMap(new Map([['朝阳市-朝阳区', 'a']]))).toBe(true)
  expect(names.InitByMap(new Map([['朝阳门', 'b']]))).toBe(false)
  expect(names.GetAllContainingFields('朝阳')).toEqual(['a'])
})
