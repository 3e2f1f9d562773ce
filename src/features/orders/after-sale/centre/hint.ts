import { aloneShopIsAfterSale } from '../../order/facts'
import { eOrderProgress, type ShopOrder } from '../../records'

const UNSUPPORTED = { text: '该商品不支持售后服务', advice: '商品不支持售后，具体问题请联系客服' }
const EXPIRED = { text: '该商品已超过服务期', advice: '商品超过售后期，具体问题请联系客服' }

/** Why no request can be begun for an order. Lines that are closed for different reasons leave it open. */
export function hintOf({ progress, items }: ShopOrder) {
  if (progress === eOrderProgress.toShip && items.length) return undefined
  if (items.every((line) => !line.support_refund)) return UNSUPPORTED
  if (items.every((line) => line.support_refund && !aloneShopIsAfterSale(line))) return EXPIRED
}
