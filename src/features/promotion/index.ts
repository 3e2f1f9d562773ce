import { defineAsyncComponent } from 'vue'

export const KsPublishEmpty = defineAsyncComponent(() => import('./KsPublishEmpty.vue'))
export const KsIncomeCash = defineAsyncComponent(() => import('./income/rows/KsIncomeCash.vue'))
export const KsIncomeDetails = defineAsyncComponent(() => import('./income/rows/KsIncomeDetails.vue'))
export { eIncomePage, eIncomeStatus, eIncomeType, type GoldIncomeRecord, type IncomeRecord } from './income/records'
