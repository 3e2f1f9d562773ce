export * as addressClient from './addressClient'
export { choiceSinceStart, chosenAddress, goSetAddress } from './chosenAddress'
export type { ShippingAddress } from './records'
