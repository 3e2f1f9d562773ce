export type { ShopOrder, ShopOrderItem } from './records'
export { eOrderProgress } from './records'
