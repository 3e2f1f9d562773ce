/*
 * Runs getAreaRegeo with the phone's location and permission modules mocked, while the region tree
 * comes from the fake server. Each test sets what the phone answers, then looks at what the
 * callback receives: an area, null, a refusal number or nothing.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getLocation, type Position } from '@/kit/phone/location'
import { isLocationServiceOn, requestPermission } from '@/kit/phone/permissions'
import { fakeServer } from '@/testing/fakeServer'
import { testAreas } from '@/testing/testAreas'
import { actAs, toastText } from '@/testing/user'
import { getAreaRegeo } from './locationMgr'

vi.mock('@/kit/phone/location')
vi.mock('@/kit/phone/permissions')

beforeEach(() => {
  // Forgets earlier calls; otherwise the refusal tests couldn't claim that the position was never
  // asked for.
  vi.clearAllMocks()
  fakeServer({}, testAreas)
  actAs()
  // The explanation that follows a first refusal has been shown already.
  commitTemporaryConfig('android.permission.ACCESS_FINE_LOCATION', true)
})

/**
 * The coordinates may stay 0: the area is found from the names in the address alone.
 */
const at = (province: string, city: string, district: string): Position => ({
  latitude: 0,
  longitude: 0,
  address: { province, city, district },
})
/**
 * Resolves with whatever the callback gets. By default the permission is not checked, so the call
 * goes straight to getLocation.
 */
const locate = (checkPermission = false) => new Promise((resolve) => getAreaRegeo(resolve, checkPermission))
/**
 * Only 1 lets the search go on; 0 and -1 are refusals.
 */
const answerPermission = (answer: 1 | 0 | -1) => vi.mocked(requestPermission).mockResolvedValue(answer)

// Null means that an address was found but no area bears its name; undefined means that there was
// no address to look up. For the municipality, the equal province and city collapse into one,
// giving "北京市-海淀区".
test.each([
  ['a district', at('河北省', '石家庄市', '长安区'), expect.objectContaining({ fullName: '河北省-石家庄市-长安区' })],
  [
    'a district of a municipality',
    at('北京市', '北京市', '海淀区'),
    expect.objectContaining({ fullName: '北京市-海淀区' }),
  ],
  ['a district that the region tree lacks', at('河北省', '石家庄市', '桥东区'), null],
  ['a place without an address', { latitude: 0, longitude: 0 }, undefined],
])('the area of %s', async (_, position, area) => {
  vi.mocked(getLocation).mockResolvedValueOnce(position)
  expect(await locate()).toEqual(area)
})

test('a position that nobody can tell', async () => {
  vi.mocked(getLocation).mockRejectedValueOnce(new Error('timed out'))
  expect(await locate()).toBeUndefined()
  expect(toastText()).toBe('获取位置失败')
})

test.each([0, -1] as const)('a refusal is handed on: %i', async (answer) => {
  answerPermission(answer)
  expect(await locate(true)).toBe(answer)
  expect(getLocation).not.toHaveBeenCalled()
})

// The service is looked at only once the permission is granted, hence the answer 1 first.
test('with the location service off the caller hears that there is no position', async () => {
  answerPermission(1)
  vi.mocked(isLocationServiceOn).mockReturnValueOnce(false)
  expect(await locate(true)).toBeUndefined()
  expect(toastText()).toBe('未打开定位')
})
