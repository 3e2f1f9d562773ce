export { getOrderText, getOrderTextColor } from './orderTexts'
export type { ShopOrder, ShopOrderItem } from './records'
export { eOrderProgress } from './records'
