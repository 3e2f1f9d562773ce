/*
 * Reads both rule tables through the fake server and checks the order of the districts and which
 * items each keeps.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { getCounterpartRules, getHousingRules } from './rules'

test.each([
  [getHousingRules, '海淀区', ['基本条件', '入学顺序', '学位限制']],
  [getHousingRules, '平谷区', ['基本条件', '入学顺序']],
  [getCounterpartRules, '海淀区', ['升学对象', '对口直升', '登记入学', '特长生', '派位入学']],
  [getCounterpartRules, '平谷区', ['升学对象', '对口直升', '登记入学', '派位入学']],
])('districts keep the order of the table, and items without content are left out: %#', async (read, area, ways) => {
  fakeServer()
  const rules = await read()
  // The ids don't ascend, so a reader that sorted them by key would fail here.
  expect(rules.slice(0, 4).map(({ id }) => id)).toEqual([3, 4, 2, 1])
  expect(rules.find((rule) => rule.area === area)?.itemList.map(({ way }) => way)).toEqual(ways)
})
