import type { ListedGoods, PriceRange, Store, SubCategory } from '@/features/mall'

export interface SupplierListGoods extends ListedGoods {
  /** A distributor's commission for one piece */
  earning: PriceRange
  store: Store
}

export interface SupplierCategory extends SubCategory {
  children?: SubCategory[]
}

/** A category and one under it; -1 stands for all. */
export interface CategoryFilter {
  big_cat: number
  sub_cat: number
}
