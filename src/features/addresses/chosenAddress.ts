import { computed } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { type ListedAddress, type ShippingAddress, withFullAddress } from './records'

/** The address that the next order goes to, or null */
export const chosenAddress = computed(() => getTemporaryConfig('currSelectAddress'))

let latestChoice: { address: ShippingAddress | null } | undefined

/** For an order that a reload brings back only when the user has chosen: it has missed the event. */
export const choiceSinceStart = () => latestChoice

/** The user's own choice. Unlike the default address taking its place, it is announced. */
export function chooseAddress(address: ListedAddress | null) {
  latestChoice = { address: address && withFullAddress(address) }
  commitTemporaryConfig('currSelectAddress', latestChoice.address)
  sendEvent(eEventType.UPDATE_CUR_SELECTION_ADDRESS)
}

/** Opens the list in which the user chooses; a visitor is sent to the login. */
export function goSetAddress() {
  if (checkUserAuthAndJump(USER_AUTH.REGISTED)) void push('/mall-sub-pack/shipping-address/address-list')
}
