import type { Attribute, ProductDetail, Store, StoreItem } from '@/features/mall'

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

/** A physical goods for 68 yuan in two specs, which earn 1.50 and 3.00. */
export const testGoods = (more: Partial<ProductDetail> = {}): ProductDetail => ({
  id: 'g1',
  title: '绘本',
  desc: '',
  type: 0,
  tag: [],
  ppt: ['shop_pic/cover.png'],
  price: 6800,
  ori_price: 0,
  price_range: [6800],
  price_coupon: 0,
  price_coupon_range: [6800],
  post_fee: 0,
  content: '[]',
  detail: '',
  use_way: '[]',
  use_desc: '',
  course: { price: 0, ori_price: 0, list: [] },
  cashback: 0,
  countdown: 0,
  is_dis: 0,
  has_comment: 0,
  app_type: 0,
  is_online_edu: 0,
  store: testStore({ 1: { earning: 150 }, 2: { earning: 300 } }),
  ...more,
})

export const testShareCoupon = { id: 'k1', value: 10, countdown: 60, is_get: 0, is_used: 0 } as const
