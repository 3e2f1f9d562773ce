/*
 * Tests the area lookup and the user's area tags against three small tables and a mocked client.
 * Each test imports the module afresh, because it keeps its tables, tags and running requests in
 * module variables. What the server holds for the user is set through "stored".
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { eAreaTagType } from '@/core/util/enums'

/**
 * The tables match by position: city[i] belongs to province[i], and area[i][j] to city[i][j].
 */
const documents: Record<string, object> = {
  province: [
    { label: '北京市', value: '11' },
    { label: '河北省', value: '13' },
  ],
  city: [[{ label: '市辖区', value: '1101' }], [{ label: '石家庄市', value: '1301' }]],
  area: [[[{ label: '海淀区', value: '110108' }]], [[{ label: '长安区', value: '130102' }]]],
}
/**
 * The mock factory reads this only when the module is imported in beforeEach, by which time it is
 * set.
 */
const sendRequest = vi.fn()
vi.mock('@/core/dataMgr', () => ({ getSCityList: async (name: string) => documents[name] }))
vi.mock('@/core/client', () => ({
  sendRequest,
  command: { getMyAreaTags: 'get', setMyAreaTag: 'set' },
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))

const { All, Selection, Auto, ChildFiles } = eAreaTagType
const SHIJIAZHUANG = '1301'
const HAIDIAN = '110108'
const CHANGAN = '130102'

let areas: typeof import('@/core/areas')
let stored: { type: number; id: string }[]

beforeEach(async () => {
  vi.resetModules()
  stored = []
  // "stored" is read at the time of the request, so a test may still change it after this.
  sendRequest.mockReset().mockImplementation(async (path) => ({
    data: { retcode: 0, body: path === 'get' ? { list: stored } : {} },
  }))
  areas = await import('@/core/areas')
})

it('names areas from the province down, without the city of a municipality', async () => {
  await areas.init()
  expect(areas.getAllAreaList().map(({ fullName }) => fullName)).toEqual([
    '北京市',
    '北京市-海淀区',
    '河北省',
    '河北省-石家庄市',
    '河北省-石家庄市-长安区',
  ])
  // The code "11" filled up to six digits is "110000"; both maps hold the same object.
  expect(areas.getAreaById('110000')).toBe(areas.getAreaByDataId('11'))
  // The district matches too, since its full name contains that of its city.
  expect(areas.getAllContainingArea('石家庄').map(({ dataId }) => dataId)).toEqual([SHIJIAZHUANG, CHANGAN])
})

it('keeps one chosen and one located area, and those of all children', async () => {
  stored = [
    { type: Auto, id: HAIDIAN },
    { type: ChildFiles, id: CHANGAN },
    { type: ChildFiles, id: HAIDIAN },
  ]
  expect((await areas.getMyCurLocation())?.dataId).toBe(HAIDIAN)
  expect(await areas.isExistenceNameInMyLocation('长安')).toBe(true)
  expect(await areas.isExistenceNameInMyLocation('上海')).toBe(false)

  await areas.setMyAreaTagList(Selection, HAIDIAN)
  expect(await areas.setMyAreaTagList(Selection, SHIJIAZHUANG)).toBe(true)
  expect(areas.getMyAreaTagList(Selection)).toEqual([SHIJIAZHUANG])
  // Haidian is both the located area and a child's, but is listed once.
  expect(areas.getMyAreaTagList(All)).toEqual([SHIJIAZHUANG, HAIDIAN, CHANGAN])
  // Without a refresh, as the stored list has no chosen area and would wipe the one just set.
  expect((await areas.getMyCurLocation(false))?.dataId).toBe(SHIJIAZHUANG)
})

it('changes nothing when the server refuses or does not answer, and sends no unknown area', async () => {
  await areas.setMyAreaTagList(Selection, HAIDIAN)
  const sent = sendRequest.mock.calls.length
  expect(await areas.setMyAreaTagList(Selection, '99')).toBeUndefined()
  expect(sendRequest).toHaveBeenCalledTimes(sent)

  sendRequest.mockResolvedValueOnce({ data: { retcode: 1 } })
  expect(await areas.setMyAreaTagList(Selection, CHANGAN)).toBeUndefined()
  // A failed refresh leaves the earlier tags in place.
  sendRequest.mockRejectedValueOnce({ errMsg: 'offline' })
  expect((await areas.getMyCurLocation())?.dataId).toBe(HAIDIAN)
})

it('forgets the areas of the former user, also those that arrive late', async () => {
  // Imported after the module reset, to get the same event registry that the areas module uses.
  const { eEventType, sendEvent } = await import('@/core/customEvent')
  stored = [{ type: Selection, id: HAIDIAN }]
  await areas.getMyCurLocation()
  const late = areas.getMyCurLocation()
  // The request has to be out before the user changes, so that it belongs to the former tags.
  await vi.waitFor(() => expect(sendRequest).toHaveBeenCalledTimes(2))
  sendEvent(eEventType.LOGIN_SUCCESS)
  await late
  expect(areas.getMyAreaTagList(All)).toEqual([])
  stored = []
  // The login also dropped the finished fetch, so even a call without refresh asks the server
  // again.
  expect(await areas.getMyCurLocation(false)).toBeNull()
})
