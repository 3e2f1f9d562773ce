import type {
  CartLineId,
  CartSupplier,
  ProductDetail,
  ProductListItem,
  SentCartItem,
  ShopCategory,
  ShopSubject,
  StoreItem,
  SubCategory,
} from './records'

export type GoodsSort = '' | 'ts' | 'sell' | 'comment' | 'price' | 'earn'

export interface GoodsSearch {
  key_words: string
  /** An eSearchType */
  search_type: number
  /** A primary category; a negative id asks in all of them. */
  category: number
  /** A secondary category, a subject or an entry of cat_list; -1 for all */
  sub_cate: number
  sort: GoodsSort
  is_desc: number
  anchor: string
  page_size: number
}

/** After the last goods come empty pages. */
export interface GoodsPage {
  item_list: ProductListItem[]
  anchor: string
  cat_list: SubCategory[]
}

/** How a goods was reached: whether it counts as a view, and through whose link. */
export interface GoodsVisit {
  is_view: number
  share_uid: string
  share_id: string
  share_coupon_id: string
}

/** How the cart stands with the supplier of a line that has changed. */
export interface CartChange {
  /** There, also as 0, when the change was accepted */
  total?: number
  supplier_item_price: number
  supplier_item_num: number
  together_type: number
  /** What is missing to free postage: pieces or yuan, both times 100 */
  short_value: number
  supplier_is_free_post: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The primary categories are the children of 0. */
    shopCateogryQuery: Reading<
      { parent_id: number; device_type: number },
      { categories: (ShopCategory & { name: string })[] }
    >
    cmdGetShopConfig: Reading<{ parent_id: string; id_list: string[] }, { list: { value: string | number }[] }>
    getSubjectList: Reading<Nothing, { list: ShopSubject[] }>
    shopItemSearch: Reading<GoodsSearch, GoodsPage>

    shopItemDetail: Reading<{ id: string } & GoodsVisit, ProductDetail>
    /** Goods that are gone are left out. */
    getShopItemDetailList: Reading<{ list: string[] }, { list: (ProductDetail & { store_list: StoreItem[] })[] }>
    /** The goods of a supplier; an empty item_type_list asks for all types. */
    shopItemTogether: Reading<
      { supplier_id: string; item_type_list: number[]; anchor: string; page_size: number },
      { list: ProductDetail[]; anchor: string }
    >

    getCartItemList: Reading<Nothing, { list?: CartSupplier<SentCartItem>[] }>
    /** `num` is added to what the line holds, and may be negative. */
    addCartItem: Command<CartLineId & { num: number }, CartChange>
    cartItemDel: Command<{ list: CartLineId[] }>
  }
}
