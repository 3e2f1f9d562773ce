import { expect, it, vi } from 'vitest'
import { getAllAreaList, getAllContainingArea, getAreaByDataId, getAreaById, init } from './areas'

const documents: Record<string, object> = {
  province: [
    { label: '北京市', value: '11' },
    { label: '河北省', value: '13' },
  ],
  city: [[{ label: '市辖区', value: '1101' }], [{ label: '石家庄市', value: '1301' }]],
  area: [[[{ label: '海淀区', value: '110108' }]], [[{ label: '长安区', value: '130102' }]]],
}
vi.mock('@/core/tables/dataMgr', () => ({ getSCityList: async (name: string) => documents[name] }))

it('names areas from the province down, without the city of a municipality', async () => {
  await init()
  expect(getAllAreaList().map(({ fullName }) => fullName)).toEqual([
    '北京市',
    '北京市-海淀区',
    '河北省',
    '河北省-石家庄市',
    '河北省-石家庄市-长安区',
  ])
  expect(getAreaById('110000')).toBe(getAreaByDataId('11'))
  expect(getAllContainingArea('石家庄').map(({ dataId }) => dataId)).toEqual(['1301', '130102'])
})
