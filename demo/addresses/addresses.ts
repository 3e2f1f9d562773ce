/*
 * Keeps the delivery addresses of all users in one list and answers the commands that show, add,
 * change and delete them. An address is known by its place in that list, and ownership is checked
 * whenever an id comes in. Adding and changing both end in `save`, which checks the fields and
 * keeps at most one default per user.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { type AddressFields, isDefaultAddress, type ListedAddress } from '../../src/features/addresses/records.ts'
import { boolean, number, onOff, text } from '../../src/kit/check.ts'
import { regionPaths } from '../core/regions.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

interface Address extends AddressFields {
  uid: string
}

const SEEDS: [uid: string, name: string, mobile: string, area: number, address: string, isDefault: boolean][] = [
  ['10001', '林晓', '13800000001', 110108, '学院南路 12 号院 3 号楼 2 单元 501', true],
  ['10001', '林建国', '13902201958', 440106, '天河北路 168 号芳草园 6 栋 1203（外公外婆家）', false],
  ['10003', '乔玉兰', '13800000003', 310115, '锦绣路 888 弄 16 号 702 室', true],
]

/** An id names a place in this list. A deleted address leaves its place empty, so that no id is given twice. */
const addresses = kept('addresses', () =>
  SEEDS.map(([uid, name, mobile, area_id, address, is_default]): Address | null => ({
    uid,
    name,
    mobile,
    area_id,
    address,
    is_default,
  })),
)

/**
 * Place 0 is 'a1'. With three seeds, the first address added lands on place 3 and becomes 'a4'.
 */
const idAt = (place: number) => `a${place + 1}`

/**
 * The names of province, city and district, found by the district's code. The code of a province
 * or city matches nothing and gives undefined, which `save` takes as a reason to refuse.
 */
const regionOf = (areaId: number) =>
  regionPaths.find(([, , district]) => Number(district?.value) === areaId)?.map(({ label }) => label)

/** The addresses of a user, the default one first. */
export function addressesOf(owner: string): ListedAddress[] {
  // Ids depend on the place in the whole list, so they have to be worked out before other users'
  // addresses drop out.
  const own = addresses().flatMap((stored, place) => (stored?.uid === owner ? [listed(stored, idAt(place))] : []))
  // The sort is stable: addresses that aren't the default keep the order of their places.
  return own.sort((one, other) => Number(other.is_default) - Number(one.is_default))
}

/**
 * Leaves out the owner's `uid` and adds the names of the region, which are looked up at each
 * listing and not stored.
 */
function listed({ uid: _, ...fields }: Address, address_id: string): ListedAddress {
  const [province = '', city = '', district = ''] = regionOf(fields.area_id) ?? []
  return { ...fields, address_id, province, city, district, is_default: isDefaultAddress(fields) ? 1 : 0 }
}

/** Somebody else's address is refused like one that doesn't exist. */
function placeOf(uid: string, id: string) {
  const place = addresses().findIndex((stored, index) => stored?.uid === uid && idAt(index) === id)
  return place < 0 ? fail(errorCode.ERR_TARGET_NOT_EXISTS) : place
}

function save(place: number, uid: string, { name, mobile, area_id, address, is_default }: AddressFields) {
  const fits = (typed: string, most: number) => typed.length > 0 && typed.length <= most
  if (!fits(name, 10) || !fits(address, 40) || !/^1[3-9]\d{9}$/.test(mobile) || !regionOf(area_id))
    fail(errorCode.ERR_MSG_PARAM)
  // Comes after the checks, so that a refused address leaves the old default alone. Saving an
  // address that isn't the default clears nothing, so a user may end up with none.
  for (const other of addresses()) if (is_default && other?.uid === uid) other.is_default = false
  addresses()[place] = { uid, name, mobile, area_id, address, is_default }
  return { address_id: idAt(place) }
}

const switchState = (value: unknown) => boolean(value) || onOff(value)
const fields = { name: text, mobile: text, area_id: number, address: text, is_default: switchState }

on('shopAddressList', { auth: 1 }, ({ user }) => ({ list: addressesOf(user.uid) }))

// The length is the next free place, since deleted addresses still count towards it.
on('shopAddressAdd', { auth: 1, takes: fields }, ({ user, data }) => save(addresses().length, user.uid, data))

// `placeOf` runs before `save`, so a foreign or unknown id ends the command before anything is
// changed.
on('shopAddressModify', { auth: 1, takes: { id: text, ...fields } }, ({ user, data }) =>
  save(placeOf(user.uid, data.id), user.uid, data),
)

on('shopAddressDelete', { auth: 1, takes: { id: text } }, ({ user, data }) => {
  addresses()[placeOf(user.uid, data.id)] = null
})
