/*
 * Checks that regions are cached only after a successful answer, and that an area label resolves
 * to its three names. A fake server supplies refusals, lost connections and data in turn.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { getArea, getAreaData } from './areaData'

test('regions are asked for until they came', async () => {
  const cities = [{ label: '杭州市', value: 2 }]
  const province = [{ label: '浙江省', value: 1, city_list: cities }]
  const server = fakeServer({ getAreaData: refusal(1) })
  expect(await getAreaData()).toEqual([])
  server.answer({ getAreaData: offline })
  expect(await getAreaData()).toEqual([])
  server.answer({ getAreaData: { province } })
  expect(await getAreaData()).toEqual([province, [cities]])
  expect(await getAreaData()).toEqual([province, [cities]])
  // The refused, the offline and the answered request; the fourth call was served from memory.
  expect(server.arrived).toHaveLength(3)
})

test('an area label names its place from the province down', async () => {
  fakeServer()
  expect(await getArea(110108)).toEqual(['北京市', '市辖区', '海淀区'])
  expect(await getArea(1)).toBeUndefined()
})
