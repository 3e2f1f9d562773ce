import type { SentOrder } from './payment/sentOrders'

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The orders of which their buyers haven't seen yet what has become of them */
    unseenOrders: SentOrder[]
    /** The time at which the app has first known an order, by its id */
    knownOrders: Record<string, number>
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    checkout:
      | 'glod_deduction'
      | 'use_glod'
      | 'the_deductible_limit'
      | 'import_deduction'
      | 'glod_service_conditions'
      | 'gold_num_more_then_a'
      | 'gold_num_loss_then_b'
      | 'integral_multiple_use'
      | 'one_hundred_to_one'
      | 'reward_sum_range'
      | 'high_reward_good_solution'
      | 'use_change'
      | 'return_back_money'
      | 'reward_low_five'
      | 'reward_high_hundred'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/h5-pay-return-page': { weixin?: string; orderIds?: string; success?: string }
    '/mall-sub-pack/h5-weixin-code-return': { orderId?: string; code?: string }
    '/mall-sub-pack/h5-weixin-pay-success': { orderIds?: string }
    '/mall-sub-pack/mall-product-order': { curBuyProduct?: string }
  }
}
