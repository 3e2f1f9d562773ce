import { requestBody, requestRecord } from '@/core/client/requests'
import { eDeviceSystemType } from '@/core/phone/enums'
import { getCurDeviceSystemType } from '@/core/phone/nativeBridge'
import { userInfo } from '@/core/session/userInfo'
import { MISSING } from '@/core/use/useRecord'
import type { GoodsSearch, GoodsVisit } from '../commands'
import { eProductType } from '../enums'
import type { ProductDetail, ProductListItem } from '../records'

const PAGE_SIZE = 10
const ALL_SUB_CATEGORIES = -1

/** In review mode the lists show physical goods only. */
export const isListed = ({ type }: ProductListItem) => !userInfo.isIosReview || type === eProductType.Substantive

/**
 * Loads a page of a goods list with what review mode shows of it. A page of which nothing is left is passed over, so that
 * the list neither looks empty nor ends before its end.
 */
export async function listedPage<Page extends { item_list: ProductListItem[]; anchor: string }>(
  load: (anchor: string) => Promise<Page | undefined>,
  anchor: string,
): Promise<Page | undefined> {
  const page = await load(anchor)
  if (!page) return
  const item_list = page.item_list.filter(isListed)
  const hasMore = page.item_list.length > 0 && page.anchor !== '0'
  return item_list.length || !hasMore ? { ...page, item_list } : listedPage(load, page.anchor)
}

/** What is never shipped has no price on an iPhone and can't be bought there, in review mode or not. */
export const isIOSVirtual = ({ type }: Pick<ProductDetail, 'type'>) =>
  (type === eProductType.Virtual || type === eProductType.Course) && getCurDeviceSystemType() === eDeviceSystemType.IOS

/** A page of the goods of a sub-category; nothing after a failure. */
export const queryCategoryGoodsList = (search: Omit<GoodsSearch, 'key_words' | 'page_size'>) =>
  requestBody('shopItemSearch', { ...search, key_words: '', page_size: PAGE_SIZE })

/**
 * A page of the goods of a whole category, or of those that key words find; nothing after a failure. A caller that has
 * its own words for a refusal brings its own `request`.
 */
export const newSearchGoodsList = (search: Omit<GoodsSearch, 'sub_cate' | 'page_size'>, request = requestBody) =>
  request('shopItemSearch', { ...search, sub_cate: ALL_SUB_CATEGORIES, page_size: PAGE_SIZE })

/** MISSING for a goods that is gone; nothing after any other failure, which may pass. */
export async function queryProductDetail(
  id: string | undefined,
  { is_view = 0, share_uid = '', share_id = '', share_coupon_id = '' }: Partial<GoodsVisit> = {},
  options?: { showError: boolean },
): Promise<ProductDetail | typeof MISSING | undefined> {
  if (!id) return MISSING
  const data = { id, is_view, share_uid, share_id, share_coupon_id }
  return requestRecord('shopItemDetail', data, options)
}

export async function querySimpleProductDetail(ids: string[]): Promise<ProductDetail[] | undefined> {
  return (await requestBody('getShopItemDetailList', { list: ids }))?.list
}

/** A page of the goods with which an order of a supplier can be filled up; nothing after a failure. */
export function sendGetShopItemTogetherList(supplier_id: string, anchor: string, isLimitedOffer = false) {
  const item_type_list = isLimitedOffer ? [eProductType.Substantive, eProductType.Course] : []
  return requestBody('shopItemTogether', { supplier_id, item_type_list, anchor, page_size: PAGE_SIZE })
}
