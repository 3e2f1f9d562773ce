/*
 * Builds shop orders and their lines for tests. The caller's `changes` are spread last and replace
 * whole values, so a new `special` or `items` has to be complete.
 */
import { unixNow } from '@/core/format/time'
import type { ShopOrder, ShopOrderItem } from '@/features/orders'

/**
 * The price of 1000 agrees with `total` and `pay_money` in `testOrder`. Nothing computes these
 * from the lines, so a test with other lines sets them too.
 */
export const testLine = (changes: Partial<ShopOrderItem> = {}): ShopOrderItem => ({
  ...{ item_id: 'g1', store_id: '1', type: 0, title: '护眼台灯', pic: '', attr1: ['颜色', '白色'] },
  ...{ price: 1000, num: 1, post_fee: 0, actual_price: 1000 },
  ...{ special: { course_mobile: '', virual_item_status: 0 }, comment_id: null, support_refund: 1, refund_over_ts: 0 },
  ...changes,
})

/** A paid order of one line, made just now */
export const testOrder = (changes: Partial<ShopOrder> = {}): ShopOrder => ({
  ...{ order_id: 'o1', progress: 1, express_id: '', reward_gift: 0, items: [testLine()] },
  ...{ create_time: unixNow(), pay_time: 0, send_time: 0, finish_time: 0 },
  ...{
    name: '林女士',
    mobile: '13800000001',
    province: '广东省',
    city: '深圳市',
    district: '南山区',
    address: '桂花路8号',
  },
  ...{ total: 1000, pay_money: 1000, balance: 0, gold: 0, coupon_list: [] },
  ...changes,
})
