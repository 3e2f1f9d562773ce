import { defineAsyncComponent } from 'vue'

export const KsPublishEmpty = defineAsyncComponent(() => import('./KsPublishEmpty.vue'))
export const CashLists = defineAsyncComponent(() => import('./income/CashLists.vue'))
export const KsIncomeDetails = defineAsyncComponent(() => import('./income/rows/KsIncomeDetails.vue'))
export {
  type ClaimWindow,
  eIncomePage,
  eIncomeStatus,
  eIncomeType,
  type GoldIncomeRecord,
  INCOME_STATE_LABELS,
  type IncomeRecord,
  type IncomeState,
} from './income/records'
export const KsRelvantList = defineAsyncComponent(() => import('./records/KsRelvantList.vue'))
export const KsShareLogic = defineAsyncComponent(() => import('./share/KsShareLogic.vue'))
export const PromotableCard = defineAsyncComponent(() => import('./goods/PromotableCard.vue'))
export const PromotableAppCard = defineAsyncComponent(() => import('./goods/PromotableAppCard.vue'))

export type { PromotableGoods, PromotionFilterBounds } from './goods/commands'
export { ALL, filterOfType, goodsTypeList, loadBounds, queryOf } from './goods/filter'
export { openRelatedEntry } from './goods/openRelatedEntry'
