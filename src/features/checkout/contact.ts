import { isMobileNumber } from '@/core/format/text'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { addressClient, chosenAddress, type ShippingAddress } from '@/features/addresses'
import { eProductType } from '@/features/mall'

interface Typed {
  /** An eProductType */
  type: number
}

export const needsAddress = ({ type }: Typed) =>
  type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual

export const needsPhone = ({ type }: Typed) => type !== eProductType.Substantive

/**
 * The address that the buyer has chosen, else the default one, which becomes the chosen one; null when she has none, as
 * a visitor, and nothing after a failure.
 */
export async function loadChosenAddress(): Promise<ShippingAddress | null | undefined> {
  if (chosenAddress.value || !checkUserAuth(USER_AUTH.REGISTED)) return chosenAddress.value
  return (await addressClient.updateShopDefaultAddress()) ? chosenAddress.value : undefined
}

/** What the buyer has to be told when the lines lack their address, which may have failed to load, or their phone. */
export function contactFault(
  lines: Typed[],
  address: ShippingAddress | null | undefined,
  phone: string,
): string | undefined {
  if (lines.some(needsAddress) && address === undefined) return '收货地址加载失败，请重试'
  if (lines.some(needsAddress) && !address?.address_id) return '请填写收货信息'
  if (lines.some(needsPhone) && !isMobileNumber(phone)) return '请填写正确的手机号'
}
