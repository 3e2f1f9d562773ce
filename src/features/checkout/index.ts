export { default as GoodsRow } from './components/GoodsRow.vue'
export { default as PaywaySelection } from './payment/PaywaySelection.vue'
export { pay } from './payment/pay'
export type { Payway } from './payment/records'
