import { isMobileNumber } from '@/core/format/text'
import { addressClient, chosenAddress, type ShippingAddress } from '@/features/addresses'
import { eProductType } from '@/features/mall'

interface Typed {
  /** An eProductType */
  type: number
}

export const needsAddress = ({ type }: Typed) =>
  type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual

export const needsPhone = ({ type }: Typed) => type !== eProductType.Substantive

/** The address that the buyer has chosen, else the default one, which becomes the chosen one. */
export async function loadChosenAddress(): Promise<ShippingAddress | null> {
  if (!chosenAddress.value) await addressClient.updateShopDefaultAddress()
  return chosenAddress.value
}

/** What the buyer has to be told when the lines lack their address or their course phone. */
export function contactFault(lines: Typed[], address: ShippingAddress | null, phone: string): string | undefined {
  if (lines.some(needsAddress) && !address?.address_id) return '请填写收货信息'
  if (lines.some(needsPhone) && !isMobileNumber(phone)) return '请填写正确的手机号'
}
