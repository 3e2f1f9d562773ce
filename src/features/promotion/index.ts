/*
 * Forms the promotion feature's public entry for other features. Components wrapped in `latePart`
 * or `lateSection` are given as dynamic imports, so this module doesn't pull them in at once.
 * `KsShareLogic` and the goods helpers are exported directly and load along with it. Turning a
 * wrapped component into a direct export would lose that split.
 */
import { latePart, lateSection } from '@/components/states/late'

export const KsPublishEmpty = latePart(() => import('./KsPublishEmpty.vue'))
export const CashLists = lateSection(() => import('./income/CashLists.vue'))
export const KsIncomeDetails = latePart(() => import('./income/rows/KsIncomeDetails.vue'))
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
export const KsRelvantList = latePart(() => import('./records/KsRelvantList.vue'))
export const PromotableCard = latePart(() => import('./goods/PromotableCard.vue'))
export const PromotableAppCard = latePart(() => import('./goods/PromotableAppCard.vue'))

export type { PromotableGoods, PromotionFilterBounds } from './goods/commands'
export { ALL, filterOfType, goodsTypeList, loadBounds, queryOf } from './goods/filter'
export { openRelatedEntry } from './goods/openRelatedEntry'
export { default as KsShareLogic } from './share/KsShareLogic.vue'
