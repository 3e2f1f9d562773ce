import type { Flag } from '@/core/server/contract'

// Amounts are whole fen unless a field says yuan, instants are Unix seconds, and pictures are upload paths.

export interface ShopCategory {
  id: number
  title: string
  /** What the filter of promotable goods calls it */
  name?: string
  pic?: string
  /** The primary category that a secondary one was asked for */
  parentId?: number
}

/** A school subject. Under "课程" the subjects stand in for secondary categories. */
export interface ShopSubject {
  id: number
  name: string
  icon: string
}

export interface SubCategory {
  id: number
  name: string
}

/** What the card of a goods shows */
export interface ListedGoods {
  id: string
  title: string
  desc: string
  pic: string
  price: number
  ori_price?: number | null
  /** When it goes off the shelf; 0 for never */
  booking_off_ts?: number
}

export interface ProductListItem extends ListedGoods {
  ori_price: number
  /** A distributor's commission */
  earn: number
  /** An eProductType */
  type: number
}

/** The lowest amount among the SKUs, then the highest, which may be equal or missing. */
export type PriceRange = number[]

export interface Lesson {
  title: string
  /** In seconds */
  duration?: number
  is_free: Flag
}

/** A field that the buyer fills in on the order. */
export interface Remark {
  name: string
  is_required: Flag
}

/** The coupon that a distributor's link gives away. */
export interface ShareCoupon {
  id: string
  /** In yuan */
  value: number
  /** The seconds that are left, in place of those of the goods */
  countdown: number
  is_get: Flag
  is_used: Flag
}

export interface ProductDetail {
  id: string
  title: string
  desc: string
  /** An eProductType */
  type: number
  tag: string[]
  /** The gallery; a share shows the first picture. */
  ppt: string[]
  price: number
  ori_price: number
  price_range: PriceRange
  ori_price_range?: PriceRange
  /** After the buyer's best coupon; 0 without one */
  price_coupon: number
  price_coupon_range: PriceRange
  post_fee: number
  /** Block lists as JSON text: the introduction, and what goes in before its last block ("" for nothing) */
  content: string
  detail: string
  /** The same pair for how the goods is used */
  use_way: string
  use_desc: string
  course: { price: number; ori_price: number; list: Lesson[] }
  /** What a distributor's link pays back to the buyer, and for how many more seconds */
  cashback: number
  countdown: number
  dis_coupon?: ShareCoupon
  /** The commission of one piece; only distributors are told. */
  dis_income?: PriceRange
  is_dis: Flag
  /** With community reviews, a distributor shares the goods from its promotion page. */
  has_comment: Flag
  /** 1 hides the tab "评测" of a goods, and the tab "评价" of a course. */
  app_type: number
  is_online_edu: number
  /** When it goes off the shelf; 0 for never */
  booking_off_ts?: number
  remarks?: Remark[]
  store: Store
}

export interface Attribute {
  name: string
  list: { id: string | number; text: string }[]
}

/** The specs of a goods, on one level or two, and their SKUs. */
export interface Store {
  attr1: Attribute
  attr2?: Attribute
  store_list: StoreItem[]
}

export interface PostageRule {
  /** An eTogetherType */
  together_type: number
  /** The pieces or the yuan from which postage is free */
  together_value: number
  /** 2: below that the supplier charges no_together_value, in yuan, once. Otherwise each SKU has its own postage. */
  no_together_type: number
  no_together_value: number
}

/** One SKU. */
export interface StoreItem extends PostageRule {
  /** The id of its value of attr1, and on two levels "_" and that of attr2 */
  store_id: string
  pic: string
  /** The stock */
  num: number
  price: number
  ori_price: number
  /** Gold can't take the price below this, nor take off more than glod_deduction_max a piece. */
  put_price: number
  glod_deduction_max: number
  is_default: Flag
  sell_count: number
  /** "" for an SKU that is not on sale */
  supplier_id: string
  supplier_name: string
  /** In yuan */
  post_fee?: number
  /** The postage in yuan that some provinces pay instead, by the province's area id */
  extra_fee: { key: string; value: number }[]
  /** The commission of one piece */
  earning: number
}

/** A value that the spec picker offers. On the second level its id is the store_id of the SKU. */
export interface ModelValue {
  /** That of the attribute */
  name: string
  id: string
  text: string
}

/** A value of the first level, with those of the second that go with it. */
export interface Model extends ModelValue {
  list: ModelValue[]
}

export type ChosenSpec = Pick<ModelValue, 'name' | 'text'>

/** Names a line of the cart. */
export interface CartLineId {
  item_id: string
  store_id: string
}

/** A line of the cart as the server sends it. */
export interface SentCartItem extends CartLineId {
  num: number
  price: number
  title: string
  pic: string
  /** 1 while it can be bought */
  item_status: number
  /** An eProductType */
  item_type: number
  /** The commission of one piece */
  dis_income: number
  store: Store
  /** The most pieces of the line; absent or negative for the general limit */
  limitBuyCount?: number
}

export interface CartItem extends SentCartItem {
  supplier_id: string
  supplier_name: string
  invalid: boolean
  modelList: ChosenSpec[]
  /** The texts of modelList, each followed by ";" */
  desc: string
}

export interface CartSupplier<Item = CartItem> extends Pick<PostageRule, 'together_type' | 'together_value'> {
  supplier_id: string
  supplier_name: string
  post_already_free: Flag
  items: Item[]
}

/** A line that is handed to the order confirmation. */
export interface SettlementLine {
  /** The cart key; "" for a direct purchase */
  _id: string
  id: string
  store_id: string
  count: number
  /** An eProductType */
  type: number
  supplier_id: string
  /** The course phone that was typed for a direct purchase */
  phone?: string
}

/** The goods of a settlement line. */
export interface OrderedGoods extends ProductDetail, Pick<SettlementLine, '_id' | 'store_id' | 'count'> {
  supplier_name?: string
}

export interface BuyTogetherGroup {
  supplier_id: string
  details: OrderedGoods[]
  remarks: Remark[]
}
