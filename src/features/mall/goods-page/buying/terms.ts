import { formatPrice } from '@/core/format/money'
import { isIOSVirtual } from '../../data/goods'
import { couponedPrice, shareCouponPrice } from '../../data/prices'
import { skuOf } from '../../data/specs'
import { eProductType } from '../../enums'
import type { ProductDetail } from '../../records'

const { Substantive, SubstantiveAndVirtual, Virtual, Course } = eProductType

const PICKER_LAYOUTS: Partial<Record<number, string>> = {
  [Substantive]: 'model, number, address',
  [SubstantiveAndVirtual]: 'model, number, address, phone',
  [Virtual]: 'model, number, phone',
  [Course]: 'model, number, phone',
}

export const pickerLayoutOf = ({ type }: ProductDetail) => PICKER_LAYOUTS[type]

/** A kind that this version of the app doesn't know is shown, but not sold. */
export const isKnownType = ({ type }: ProductDetail) => type in PICKER_LAYOUTS

export type BarPart = 'service' | 'cart' | 'add_cart' | 'buy'

export function barPartsOf(goods: ProductDetail, isLimitBuy: boolean): BarPart[] {
  if (!isKnownType(goods)) return ['service']
  return goods.type === Substantive && !isLimitBuy ? ['service', 'cart', 'add_cart', 'buy'] : ['service', 'buy']
}

const paysCommission = ({ dis_income = [] }: ProductDetail) => dis_income.some((amount) => amount > 0)

export interface BuyLabel {
  words: string
  /** In fen */
  price?: number
  /** The price stands under the words instead of beside them. */
  isStacked?: boolean
}

export function buyLabelOf(goods: ProductDetail): BuyLabel {
  if (isIOSVirtual(goods)) return { words: '立即购买' }
  const shared = shareCouponPrice(goods)
  if (shared !== undefined) return { words: '用劵购买', price: shared, isStacked: true }
  if (paysCommission(goods)) {
    const highest = Math.max(0, ...goods.store.store_list.map(({ earning }) => earning))
    return { words: `自购返佣最高￥${formatPrice(highest)}` }
  }
  const couponed = couponedPrice(goods)
  if (couponed !== undefined) return { words: '用券购买', price: couponed, isStacked: true }
  return goods.type === Course ? { words: '购买课程', price: goods.price } : { words: '立即购买' }
}

/** What the picker's button says when the buyer is about to buy so many of a spec. */
export function confirmTextOf(goods: ProductDetail, storeId: string, count: number): string {
  const spec = skuOf(goods.store, storeId)
  return spec && paysCommission(goods) ? `自购返佣￥${formatPrice(spec.earning * count)}` : '立即购买'
}
