import { latePart, lateSheet } from '@/components/states/late'

export type { CartChange, GoodsSearch } from './commands'
export { cartKey, sendAddCartItem, sendDelCartItem, sendGetCartList, sendGetSupplierCartList } from './data/cart'
export { isHiddenCategory, queryPrimary, querySecondary } from './data/categories'
export { meetsPostageRule } from './data/freePostage'
export {
  isIOSVirtual,
  isListed,
  newSearchGoodsList,
  queryProductDetail,
  querySimpleProductDetail,
  sendGetShopItemTogetherList,
} from './data/goods'
export { sendGetTypeOrderList } from './data/orderGroups'
export { rangeTexts } from './data/prices'
export {
  ePromotionPage,
  openPromotionPage,
  type PromotedPage,
  type Promotion,
  posterDetailOf,
  promotionDataOf,
  tellShareFailed,
} from './data/share'
export {
  chosenSpecs,
  defaultSku,
  limitBuyCountOf,
  mostPieces,
  skuOf,
  specsText,
} from './data/specs'
export { ePageFromType, eProductType, eSearchType, eTogetherType } from './enums'
export { onGoodsGone } from './list/onGoodsGone'
export { type SortTab, sortTabs } from './list/sorts'
export { useIsDistributor } from './list/useIsDistributor'
export type * from './records'
export type { SpecChoice } from './spec-picker/specChoice'

// They load with the first screen that places one.
export const DistributorShare = lateSheet(() => import('./components/DistributorShare.vue'))
export const GoodsCard = latePart(() => import('./components/GoodsCard.vue'))
export const GoodsShot = latePart(() => import('./components/GoodsShot.vue'), { aspectRatio: 1 })
export const KsNumberBox = latePart(() => import('./components/KsNumberBox.vue'))
export const KsProductItem = latePart(() => import('./components/KsProductItem.vue'))
export const SpecPicker = lateSheet(() => import('./spec-picker/SpecPicker.vue'))
