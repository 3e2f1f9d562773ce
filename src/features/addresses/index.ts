export * as addressClient from './addressClient'
export { chosenAddress, goSetAddress } from './chosenAddress'
export type { ShippingAddress } from './records'
