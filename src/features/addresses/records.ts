import type { RegionNames } from '@/core/areas/regions'

import type { Flag } from '../../core/server/contract.ts'

/** What a user enters for an address. The server finds the names of the region from `area_id`. */
export interface AddressFields {
  name: string
  mobile: string
  /** The area code of the county; 0 while none is chosen */
  area_id: number
  /** Street, building and room */
  address: string
  is_default: Flag | boolean
}

/** An address as the form holds it */
export type AddressDraft = AddressFields & RegionNames

export interface ListedAddress extends AddressDraft {
  address_id: string
}

/** An address as screens hand it to one another */
export interface ShippingAddress extends ListedAddress {
  full_address: string
}

export const isDefaultAddress = ({ is_default }: AddressFields) => Number(is_default) === 1

export const withFullAddress = (one: ListedAddress): ShippingAddress => ({
  ...one,
  full_address: one.province + one.city + one.district + one.address,
})
