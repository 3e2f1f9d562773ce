import { parseDataFromUrlArg } from '@/core/format/text'
import { listOf, textOrNumber } from '@/kit/check'

/** A payment service may have encoded the list once more. */
function parseList(json: string) {
  const list = parseDataFromUrlArg(json)
  return listOf(textOrNumber)(list) ? list.map(String) : []
}

/** The orders that a payment service names when it sends the buyer back; none when the address is broken. */
export function returnedOrders(orderIds = '', isJoined = false): string[] {
  const ids = isJoined ? orderIds.split('-') : parseList(orderIds)
  return ids.every((id) => /^[\w-]+$/.test(id)) ? ids : []
}
