import { submitDeletion } from '@/core/client/deletion'
import { requestBody, submit } from '@/core/client/requests'
import { shareLoad } from '@/core/client/shareLoad'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { knownUid, userInfo, userRestored } from '@/core/session/userInfo'
import { keepOverReload } from '@/kit/browser/reload'
import { type AddressFields, isDefaultAddress, type ListedAddress, withFullAddress } from './records'

/** The user's addresses, or null when they didn't load or she has left meanwhile. Notes the default one on the way. */
export async function shopAddressList(): Promise<ListedAddress[] | null> {
  const owner = knownUid()
  const list = (await requestBody('shopAddressList', {}))?.list
  if (!Array.isArray(list) || owner !== knownUid()) return null
  const address = list.find(isDefaultAddress)
  commitTemporaryConfig(
    'currDefaultAddress',
    address ? { hasDefalutAddress: true, address } : { hasDefalutAddress: false },
  )
  return list
}

/** The id of the new address, or null. */
export const shopAddressAdd = (fields: AddressFields) => save('shopAddressAdd', '', fields)

/** The id under which the server keeps the changed address, or null. */
export const shopAddressModify = (fields: AddressFields & { id: string }) =>
  save('shopAddressModify', fields.id, fields)

async function save(command: 'shopAddressAdd' | 'shopAddressModify', id: string, fields: AddressFields) {
  const { name, mobile, area_id, address, is_default } = fields
  const body = await submit(command, { id, name, mobile, area_id: Number(area_id), address, is_default })
  if (body) forgetDefaultAddress()
  return body?.address_id ?? null
}

export async function shopAddressDelete(id: string): Promise<boolean> {
  const isGone = await submitDeletion('shopAddressDelete', { id })
  if (isGone) forgetDefaultAddress()
  return isGone
}

/** Whether the user has changed none of them since they were loaded */
export const areAddressesCurrent = () => Boolean(getTemporaryConfig('currDefaultAddress'))

/** Any change may have altered or replaced the default address, so its next use asks the server. */
const forgetDefaultAddress = () => commitTemporaryConfig('currDefaultAddress', null)

const isReloaded = keepOverReload('addresses', () => true) !== undefined

/** An address that storage brings back may have been changed or deleted since. A reload keeps the one just chosen. */
function forgetStoredAddresses() {
  forgetDefaultAddress()
  if (!isReloaded) commitTemporaryConfig('currSelectAddress', null)
}
if (userInfo.getCurrentUserInfo) forgetStoredAddresses()
else void userRestored.then(forgetStoredAddresses)

/** The goods page and the order over it may ask at the same time. */
const noteDefaultAddress = shareLoad(shopAddressList)

/**
 * Makes the default address the one for the next order. A user without one keeps what is chosen. Answers whether the
 * addresses are known.
 */
export async function updateShopDefaultAddress(): Promise<boolean> {
  if (!getTemporaryConfig('currDefaultAddress')) await noteDefaultAddress()
  const known = getTemporaryConfig('currDefaultAddress')
  if (known?.hasDefalutAddress) commitTemporaryConfig('currSelectAddress', withFullAddress(known.address))
  return known !== null
}
