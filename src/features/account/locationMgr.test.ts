/*
 * Checks how a position of the phone becomes an area of the region tree, with the tree, the
 * permissions, the location and the overlays all mocked. The result arrives through a callback,
 * which locate turns into a promise. An area, null, undefined and a refused permission's number
 * are different answers, and the tests tell them apart.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { checkAndRequestAndroidPermission, checkSystemEnableLocation } from '@/core/phone/permissionMgr'
import { toast } from '@/kit/overlays'
import { getLocation, type Position } from '@/kit/phone/location'
import { getAreaRegeo } from './locationMgr'

const areas = ['北京市-海淀区', '浙江省-杭州市', '浙江省-杭州市-西湖区'].map((fullName) => ({ fullName }))
vi.mock('@/core/areas/areas', () => ({
  // vi.mock is hoisted above the constant, which works because areas is read when the lookup is
  // called, not when the factory runs.
  init: async () => {},
  getAllContainingArea: (text: string) => areas.filter(({ fullName }) => fullName.includes(text)),
}))
vi.mock('@/core/phone/permissionMgr', () => ({
  checkAndRequestAndroidPermission: vi.fn(),
  checkSystemEnableLocation: vi.fn(() => true),
}))
vi.mock('@/kit/phone/location', () => ({ getLocation: vi.fn() }))
vi.mock('@/kit/overlays', () => ({ showLoading: vi.fn(), hideLoading: vi.fn(), toast: vi.fn() }))

beforeEach(() => void vi.clearAllMocks())

const at = (province: string, city: string, district: string): Position => ({
  latitude: 0,
  longitude: 0,
  address: { province, city, district },
})
const locate = (checkPermission = false) => new Promise((resolve) => getAreaRegeo(resolve, checkPermission))
/**
 * Answers the permission request through its callback: 1 lets the search go on, while 0 and -1 end
 * it.
 */
const answerPermission = (answer: 1 | 0 | -1) =>
  vi.mocked(checkAndRequestAndroidPermission).mockImplementation(async (_name, _text, callback) => callback(answer))

// Beijing is both province and city in the position but stands once in the tree's name. An unknown
// district gives null, not the city of Hangzhou that the tree does have; a position without an
// address gives undefined.
test.each([
  ['a district', at('浙江省', '杭州市', '西湖区'), areas[2]],
  ['a district of a municipality', at('北京市', '北京市', '海淀区'), areas[0]],
  ['a district that the region tree lacks', at('浙江省', '杭州市', '下城区'), null],
  ['a place without an address', { latitude: 0, longitude: 0 }, undefined],
])('the area of %s', async (_, position, area) => {
  vi.mocked(getLocation).mockResolvedValueOnce(position)
  expect(await locate()).toBe(area)
})

test('a position that nobody can tell', async () => {
  vi.mocked(getLocation).mockRejectedValueOnce(new Error('timed out'))
  expect(await locate()).toBeUndefined()
  expect(toast).toHaveBeenCalledWith({ title: '获取位置失败' })
})

test.each([0, -1] as const)('a refusal is handed on: %i', async (answer) => {
  answerPermission(answer)
  expect(await locate(true)).toBe(answer)
  expect(getLocation).not.toHaveBeenCalled()
})

test('with the location service off the caller hears that there is no position', async () => {
  answerPermission(1)
  vi.mocked(checkSystemEnableLocation).mockReturnValueOnce(false)
  expect(await locate(true)).toBeUndefined()
  expect(toast).toHaveBeenCalledWith({ title: '未打开定位' })
})
