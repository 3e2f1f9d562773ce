import { beforeEach, expect, it, vi } from 'vitest'
import { eAreaTagType } from './enums'

const { All, Selection, Auto, ChildFiles } = eAreaTagType
const SHIJIAZHUANG = '1301'
const HAIDIAN = '110108'
const CHANGAN = '130102'

const names: Record<string, string> = {
  [SHIJIAZHUANG]: '河北省-石家庄市',
  [HAIDIAN]: '北京市-海淀区',
  [CHANGAN]: '河北省-石家庄市-长安区',
}
const sendRequest = vi.fn()
vi.mock('./areas', () => ({
  init: async () => {},
  getAreaByDataId: (dataId: string) => names[dataId] && { dataId, fullName: names[dataId] },
}))
vi.mock('@/core/server/client', () => ({
  sendRequest,
  command: { getMyAreaTags: 'get', setMyAreaTag: 'set' },
  checkRsp: (reply?: { retcode: number }) => reply?.retcode === 0,
}))

let areaTags: typeof import('./areaTags')
let stored: { type: number; id: string }[]

beforeEach(async () => {
  vi.resetModules()
  stored = []
  sendRequest.mockReset().mockImplementation(async (path) => ({
    data: { retcode: 0, body: path === 'get' ? { list: stored } : {} },
  }))
  areaTags = await import('./areaTags')
})

it('keeps one chosen and one located area, and those of all children', async () => {
  stored = [
    { type: Auto, id: HAIDIAN },
    { type: ChildFiles, id: CHANGAN },
    { type: ChildFiles, id: HAIDIAN },
  ]
  expect((await areaTags.getMyCurLocation())?.dataId).toBe(HAIDIAN)
  expect(await areaTags.isExistenceNameInMyLocation('长安')).toBe(true)
  expect(await areaTags.isExistenceNameInMyLocation('上海')).toBe(false)

  await areaTags.setMyAreaTagList(Selection, HAIDIAN)
  expect(await areaTags.setMyAreaTagList(Selection, SHIJIAZHUANG)).toBe(true)
  expect(areaTags.getMyAreaTagList(Selection)).toEqual([SHIJIAZHUANG])
  expect(areaTags.getMyAreaTagList(All)).toEqual([SHIJIAZHUANG, HAIDIAN, CHANGAN])
  expect((await areaTags.getMyCurLocation(false))?.dataId).toBe(SHIJIAZHUANG)
})

it('changes nothing when the server refuses or does not answer, and sends no unknown area', async () => {
  await areaTags.setMyAreaTagList(Selection, HAIDIAN)
  const sent = sendRequest.mock.calls.length
  expect(await areaTags.setMyAreaTagList(Selection, '99')).toBeUndefined()
  expect(sendRequest).toHaveBeenCalledTimes(sent)

  sendRequest.mockResolvedValueOnce({ data: { retcode: 1 } })
  expect(await areaTags.setMyAreaTagList(Selection, CHANGAN)).toBeUndefined()
  sendRequest.mockRejectedValueOnce({ errMsg: 'offline' })
  expect((await areaTags.getMyCurLocation())?.dataId).toBe(HAIDIAN)
})

it('forgets the areas of the former user, also those that arrive late', async () => {
  const { eEventType, sendEvent } = await import('@/core/app/customEvent')
  stored = [{ type: Selection, id: HAIDIAN }]
  await areaTags.getMyCurLocation()
  const late = areaTags.getMyCurLocation()
  await vi.waitFor(() => expect(sendRequest).toHaveBeenCalledTimes(2))
  sendEvent(eEventType.LOGIN_SUCCESS)
  await late
  expect(areaTags.getMyAreaTagList(All)).toEqual([])
  stored = []
  expect(await areaTags.getMyCurLocation(false)).toBeNull()
})
