import { expect, test } from 'vitest'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { getAreaData } from './areaData'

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
  expect(server.arrived).toHaveLength(3)
})
