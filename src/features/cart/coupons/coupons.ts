import { requestBody } from '@/core/client/requests'
import { formatPriceToPrice } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import { DAY } from '@/core/format/time'
import { type CouponDetail, eCouponItemLimit, eCouponStatus, type Id } from './records'

/** 0 or less when the coupon can be used at once. */
export function daysUntilUsable({ time_limit, begin_time }: CouponDetail): number {
  return time_limit === 0 ? Math.ceil((begin_time - Math.ceil(Date.now() / 1000)) / DAY) : 0
}

export const isUsableCoupon = (coupon: CouponDetail) =>
  coupon.status === eCouponStatus.unused && coupon.is_valid === 1 && daysUntilUsable(coupon) <= 0

/** Usable ones first, then by value. */
export function sortCouponList(coupons: CouponDetail[]): CouponDetail[] {
  const rank = (coupon: CouponDetail) => (isUsableCoupon(coupon) && coupon.is_arrival_price !== false ? 0 : 1)
  const byId = (a: CouponDetail, b: CouponDetail) => String(a.id).localeCompare(String(b.id), 'en', { numeric: true })
  return [...coupons].sort((a, b) => rank(a) - rank(b) || b.value - a.value || byId(a, b))
}

export const COMMON_GROUP = 0
export const SUPPLIER_GROUP = 1

export interface CouponGroup {
  /** "0" for any goods, "1" for the goods of a supplier, else the goods */
  id: string
  name: string
  list: CouponDetail[]
}

function groupOf({ item_limit, item_scope = '' }: CouponDetail): Id {
  if (item_limit === eCouponItemLimit.goods) return item_scope
  return item_limit === eCouponItemLimit.supplier ? SUPPLIER_GROUP : COMMON_GROUP
}

/** The coupons by what they apply to. Each gets the key of its group as goods_id. */
export function getCouponTypeList(coupons: CouponDetail[]): CouponGroup[] {
  const unique = new Map(coupons.map((coupon) => [coupon.id, coupon]))
  // An object lists keys that are whole numbers first, from the smallest.
  const groups: Record<Id, CouponDetail[]> = {}
  for (const coupon of sortCouponList([...unique.values()])) {
    coupon.goods_id = groupOf(coupon)
    groups[coupon.goods_id] = [...(groups[coupon.goods_id] ?? []), coupon]
  }
  return Object.entries(groups).map(([id, list]) => ({ id, name: list[0]?.goods_name ?? '', list }))
}

const costOf = (coupon: CouponDetail) => formatPriceToPrice(coupon.cost ?? 0)

/** The choice that takes most off an order, in fen: a common coupon, one of a supplier, or one for each goods. */
export function getMaxCouponList(coupons: CouponDetail[]): { maxValue: number; maxCouponList: CouponDetail[] } {
  const best = getCouponTypeList(coupons).flatMap(({ list }) =>
    list
      .filter((coupon) => isUsableCoupon(coupon) && coupon.is_arrival_price)
      .sort((a, b) => costOf(a) - costOf(b))
      .slice(-1),
  )
  const choices = [
    best.filter((coupon) => coupon.goods_id === COMMON_GROUP),
    best.filter((coupon) => coupon.goods_id === SUPPLIER_GROUP),
    best.filter((coupon) => coupon.item_limit === eCouponItemLimit.goods),
  ]
  const savingOf = (choice: CouponDetail[]) => sumOf(choice, costOf)
  const maxValue = Math.max(...choices.map(savingOf))
  return { maxValue, maxCouponList: choices.find((choice) => savingOf(choice) === maxValue) ?? [] }
}

/** The user's best coupon for one goods, or with `supplierOnly` for all goods of a supplier. The price is in yuan. */
export async function getGoodsMaxCoupon(
  goodsId: string,
  price?: number,
  supplierOnly = false,
  supplierId?: string,
): Promise<CouponDetail | undefined> {
  const mine = await requestBody('getMyCoupons', {})
  if (!mine?.list) return
  const supplier = supplierOnly ? supplierId : await getSupplierOf(goodsId)
  if (supplier === undefined) return

  const fits = ({ item_limit, item_scope }: CouponDetail) => {
    const isOf = (id: string) => !item_scope || String(item_scope) === id
    if (item_limit === eCouponItemLimit.supplier) return isOf(supplier)
    return !supplierOnly && (item_limit !== eCouponItemLimit.goods || isOf(goodsId))
  }
  return mine.list
    .filter((coupon) => isUsableCoupon(coupon) && fits(coupon) && (price === undefined || price >= coupon.use_limit))
    .reduce<CouponDetail | undefined>((best, coupon) => (best && best.value >= coupon.value ? best : coupon), undefined)
}

async function getSupplierOf(goodsId: string): Promise<string | undefined> {
  const goods = await requestBody('getShopItemDetailList', { list: [goodsId] })
  const supplier = goods?.list[0]?.store_list[0]?.supplier_id
  return supplier === undefined ? undefined : String(supplier)
}
