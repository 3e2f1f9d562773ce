import type { Attribute, Store, StoreItem } from '@/features/mall'

const attribute = (name: string, texts: string[]): Attribute => ({
  name,
  list: texts.map((text, place) => ({ id: place + 1, text })),
})

const SKU: Omit<StoreItem, 'store_id'> = {
  pic: '',
  num: 10,
  price: 2000,
  ori_price: 2500,
  put_price: 0,
  glod_deduction_max: 0,
  is_default: 0,
  sell_count: 0,
  supplier_id: '12',
  supplier_name: '小书桌文具',
  together_type: 0,
  together_value: 0,
  no_together_type: 1,
  no_together_value: 0,
  extra_fee: [],
  earning: 0,
}

/** A spec set from its SKUs by store_id. The colours are 红, 蓝 and 绿; ids such as "1_2" add the sizes L and XL. */
export function testStore(skus: Record<string, Partial<StoreItem>>): Store {
  return {
    attr1: attribute('颜色', ['红', '蓝', '绿']),
    attr2: Object.keys(skus).some((id) => id.includes('_')) ? attribute('尺码', ['L', 'XL']) : undefined,
    store_list: Object.entries(skus).map(([store_id, sku]) => ({ ...SKU, store_id, ...sku })),
  }
}
