/*
 * Sends address commands as signed-in users and checks what the lists show afterwards. The cases
 * cover the single default per owner, the wall between users and the refusal of bad fields; the
 * last one checks the region data itself.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { districts } from '../core/regions.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

// Drops what the test before has stored, so that each one starts from the seeded addresses.
beforeEach(forgetEverything)

const office = { id: '', name: '林晓', mobile: PARENT, area_id: 330106, address: '文三路 90 号', is_default: true }
const listOf = async (token: string) => (await send('shopAddressList', {}, token)).body.list

test('a new default address gets the names of its region and replaces the old default of its owner alone', async () => {
  const token = await signIn(PARENT)
  const { address_id } = (await send('shopAddressAdd', office, token)).body

  expect(await listOf(token)).toMatchObject([
    { address_id, province: '浙江省', city: '杭州市', district: '西湖区', is_default: 1 },
    { province: '北京市', is_default: 0 },
    { province: '广东省', is_default: 0 },
  ])
  // Clearing the old default must stop at the owner's own addresses.
  expect(await listOf(await signIn('13800000003'))).toMatchObject([{ is_default: 1 }])
})

test('nobody sees, changes or deletes the address of another', async () => {
  const [owner, stranger] = [await signIn(PARENT), await signIn('13800000002')]
  const before = await listOf(owner)
  const id = before[0]!.address_id

  expect(await listOf(stranger)).toEqual([])
  // The same code as for an id that doesn't exist, so the answer doesn't reveal that the address
  // is there.
  expect((await send('shopAddressModify', { ...office, id }, stranger)).retcode).toBe(errorCode.ERR_TARGET_NOT_EXISTS)
  expect((await send('shopAddressDelete', { id }, stranger)).retcode).toBe(errorCode.ERR_TARGET_NOT_EXISTS)
  expect(await listOf(owner)).toEqual(before)
})

// One broken rule a row: an empty name, a mobile number of 7 digits, the code of a city instead of
// a district, and 41 characters where 40 are allowed.
test.each([{ name: '' }, { mobile: '1380000' }, { area_id: 330100 }, { address: '路'.repeat(41) }])(
  'refuses %o and keeps the old default',
  async (fault) => {
    const token = await signIn(PARENT)
    expect((await send('shopAddressAdd', { ...office, ...fault }, token)).retcode).toBe(errorCode.ERR_MSG_PARAM)
    // A refused address must not have cleared the default on its way.
    expect(await listOf(token)).toMatchObject([{ is_default: 1 }, { is_default: 0 }])
  },
)

test('every city has a county, so that an address can be entered anywhere', () => {
  expect(districts.filter((cities) => !cities.length || cities.some((counties) => !counties.length))).toEqual([])
})
