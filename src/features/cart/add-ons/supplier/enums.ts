/**
 * Numbers that getShopItemTogetherList takes as `sort` for a supplier's goods.
 */
export const eSupplierSort = { standard: 0, sales: 1, comments: 2, price: 3, commission: 4 } as const
