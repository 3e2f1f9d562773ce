import type { PostageRule, ProductDetail, Store, StoreItem } from '../../src/features/mall/records.ts'

/** An SKU less what its supplier decides. An order lowers its `num` and raises its `sell_count`. */
export type Sku = Omit<StoreItem, keyof PostageRule | 'supplier_name'>

type Described = 'id' | 'title' | 'desc' | 'type' | 'tag' | 'ppt' | 'content' | 'detail' | 'use_way' | 'use_desc'

export interface Goods extends Pick<ProductDetail, Described | 'remarks'>, Omit<Store, 'store_list'> {
  skus: Sku[]
  lessons: ProductDetail['course']['list']
  /** Its primary category and its secondary one */
  categories: number[]
  /** That of a course */
  subject?: number
  isRecommended: boolean
  listedAt: number
  /** When it goes off the shelf, or went; 0 for never */
  booking_off_ts: number
}
