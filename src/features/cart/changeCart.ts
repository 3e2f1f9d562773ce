import { checkRsp, sendRequest } from '@/core/client/requests'
import type { CartLineId } from '@/features/mall'

export const LIMIT_REACHED = '该商品已达到购买上限'

/**
 * Adds pieces to a line of the cart, or takes some off. A refusal gives no `change`. Unlike `sendAddCartItem` it fails
 * without an answer, for callers that must not take that for a refusal.
 */
export async function changeCart({ item_id, store_id }: CartLineId, num: number) {
  const reply = await sendRequest('addCartItem', { item_id, store_id, num })
  const change = checkRsp(reply) && reply.body.total !== undefined ? reply.body : undefined
  return { change, retcode: reply.retcode }
}
