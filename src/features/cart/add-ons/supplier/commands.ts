import type { CategoryFilter, SupplierCategory, SupplierListGoods } from './records'

interface SupplierSearch extends CategoryFilter {
  supplier_id: string
  /** An eSupplierSort */
  sort: number
  is_desc: number
  item_name: string
  /** It remembers the category and the search text of the first page. */
  anchor: string
  page_size: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** After the last goods comes an empty page. */
    getShopItemTogetherList: Reading<
      SupplierSearch,
      { supplier_name: string; is_distributor: number; anchor: string; list: SupplierListGoods[] }
    >
    shopSupplierCategory: Reading<{ supplier_id: string }, { list?: SupplierCategory[] }>
  }
}
