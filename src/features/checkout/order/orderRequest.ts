import type { Query } from '@/kit/pages'
import { buyItemOf } from '../payment/buyItems'
import type { BuyItemOrigin, MultipleBuyRequest } from '../payment/records'
import type { OrderBlock } from '../pricing/lines'
import type { OrderPrice } from '../pricing/orderPrice'

interface Order {
  blocks: OrderBlock[]
  amounts: OrderPrice['amounts']
  addressId?: string
  phone: string
  remarks: BuyItemOrigin['remark_list']
  /** That of the screen, which tells how the buyer came to the goods */
  query: Query
}

/** In yuan a piece */
export const cashbackOf = (query: Query) => Number(query.cashback) || 0

/** One entry for each block, those without a supplier first. */
export function orderRequestOf({ blocks, amounts, addressId = '', phone, remarks, query }: Order): MultipleBuyRequest {
  const origin: BuyItemOrigin = {
    share_uid: query.share_uid ?? '',
    page_id: query.page_id ?? '',
    page_type: Number(query.page_type) || 0,
    cashback: cashbackOf(query),
    share_id: query.share_id ?? '',
    remark_list: remarks.map(({ name, value }) => ({ name, value })),
  }
  const order_list = [
    ...blocks.filter((block) => !block.supplier_id),
    ...blocks.filter((block) => block.supplier_id),
  ].map(({ supplier_id, lines }) => ({
    supplier_id,
    items: lines.map((line) => ({ ...buyItemOf(line, phone), ...origin })),
  }))
  return { order_list, address_id: addressId, ...amounts }
}
