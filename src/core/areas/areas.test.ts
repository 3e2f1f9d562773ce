/*
 * Checks the area lists and lookups against the test tree of the fake server. Both tests await
 * init, because nothing is filled before it ends; its promise is kept, so the second test runs on
 * the areas that the first one built.
 */
import { expect, it } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { testAreas } from '@/testing/testAreas'
import {
  getAllAreaList,
  getAllContainingArea,
  getAreaByDataId,
  getAreaById,
  getAreaKeyList,
  getCityKeyList,
  getProvinceKeyList,
  init,
} from './areas'

it('names areas from the province down, without the city of a municipality', async () => {
  fakeServer({}, testAreas)
  await init()
  expect(getAllAreaList().map(({ fullName }) => fullName)).toEqual([
    '北京市',
    '北京市-海淀区',
    '河北省',
    '河北省-石家庄市',
    '河北省-石家庄市-长安区',
  ])
  expect(getAreaById('110000')).toBe(getAreaByDataId('11'))
  // One stretch of the search tree serves both names, and the shorter name is answered first: city
  // 1301, then its district 130102.
  expect(getAllContainingArea('石家庄').map(({ dataId }) => dataId)).toEqual(['1301', '130102'])
})

it('hands out copies of its lists', async () => {
  fakeServer({}, testAreas)
  await init()
  getProvinceKeyList().pop()
  expect(getProvinceKeyList().map(({ label }) => label)).toEqual(['北京市', '河北省'])
  expect(getCityKeyList()[1]).toEqual([{ label: '石家庄市', value: '1301' }])
  expect(getAreaKeyList()[1]?.[0]).toEqual([{ label: '长安区', value: '130102' }])
})
