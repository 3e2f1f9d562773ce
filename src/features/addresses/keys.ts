import type { ListedAddress, ShippingAddress } from './records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** What the last list of addresses said of the default one; unset by every change of an address. */
    currDefaultAddress: { hasDefalutAddress: true; address: ListedAddress } | { hasDefalutAddress: false }
    /** The address that the next order goes to; a login by SMS code forgets it. */
    currSelectAddress: ShippingAddress
    /** The address that the list hands over to be edited */
    currShoppingAddress: ShippingAddress
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/shipping-address/add': { default: 0 | 1 }
  }
}
