/*
 * Takes names through codesOfNames to codes and back through regionOfCodes, as wheels do that
 * nobody has turned.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { testAreas } from '@/testing/testAreas'
import { codesOfNames, loadRegions, regionOfCodes } from './regions'

// A name that isn't found falls back to the first entry of its list, and the names below it are
// still looked up: "石门市" gives 石家庄市, in which 长安区 is then found.
test.each([
  ['no names', ['', '', ''], { province: '北京市', city: '市辖区', district: '海淀区', area_id: 110108 }],
  [
    'a city under an old name',
    ['河北省', '石门市', '长安区'],
    { province: '河北省', city: '石家庄市', district: '长安区', area_id: 130102 },
  ],
])(
  'wheels that are confirmed unmoved give a whole region for %s',
  async (_, [province = '', city = '', district = ''], region) => {
    fakeServer({}, testAreas)
    const provinces = await loadRegions()
    expect(regionOfCodes(provinces, codesOfNames(provinces, { province, city, district }))).toEqual(region)
  },
)

test('nothing can be chosen before the lists have come', () => {
  expect(regionOfCodes([], [])).toBeUndefined()
})
