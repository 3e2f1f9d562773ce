export * as addressClient from './addresses/addressClient'
export { chosenAddress, goSetAddress } from './addresses/chosenAddress'
export type { ShippingAddress } from './addresses/records'
