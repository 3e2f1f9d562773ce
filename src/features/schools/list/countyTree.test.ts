/*
 * Checks how the tree of provinces, cities and counties grows from the flat table, and what the
 * lookups answer for known and unknown codes.
 */
import { expect, test } from 'vitest'
import { load } from '@/core/tables/tableLoader'
import { fakeServer } from '@/testing/fakeServer'
import { buildTree, getCityArray, getCountryArray, getProvinceArray } from './countyTree'

test('the tree keeps the order of the table, and each division the first name that it got', () => {
  // The county comes first, so its province and city are created under the name '西湖区' and keep it
  // when their own rows follow.
  const rows = [
    [330106, '西湖区'],
    [330100, '杭州市'],
    [330000, '浙江省'],
    [110000, '北京市'],
  ] as const
  const title_info = [{ col_name: 'Id', col_type: 'vindex' }]
  const tree = buildTree(load({ title_info, data: rows.map(([Id, County]) => ({ Id, County })) }))

  // Counties are keyed by their last two digits, 330106 % 100 = 6, but cities and provinces by
  // their full code.
  const country_map = new Map([[6, { area_code: 330106, name: '西湖区' }]])
  expect([...tree.values()]).toEqual([
    {
      area_code: 330000,
      name: '西湖区',
      city_map: new Map([[330100, { area_code: 330100, name: '西湖区', country_map }]]),
    },
    { area_code: 110000, name: '北京市', city_map: new Map() },
  ])
})

test('the lookups answer the parts of a division, and null for an unknown one', async () => {
  fakeServer()
  expect((await getProvinceArray())[0]?.name).toBe('北京市')
  expect(await getCityArray(110000)).toMatchObject([{ area_code: 110100 }])
  expect(await getCountryArray(110000, 110100)).toContainEqual({ area_code: 110108, name: '海淀区' })
  expect(await getCityArray(990000)).toBeNull()
  // 330100 belongs to province 330000, and a city is looked up only within the given province.
  expect(await getCountryArray(110000, 330100)).toBeNull()
})
