/**
 * Adds the text ids and page queries of the distributor pages to the shared types, and leaves
 * nothing at run time. The empty export makes this a module; without it the blocks below would
 * declare modules of their own instead of extending the existing ones.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    distributor:
      | 'distributors_already_exist'
      | 'commission_settlement_rule'
      | 'fenxiao_get_exp_tip1'
      | 'fenxiao_get_exp_tip2'
      | 'shouyishenhe_notice_tips1'
      | 'shouyishenhe_notice_tips2'
      | 'fenxiao_order_logistics_info1'
      | 'fenxiao_order_logistics_info2'
      | 'fenxiao_order_logistics_info3'
      | 'fenxiao_order_logistics_info4'
      | 'fenxiao_order_logistics_info6'
      | 'fenxiao_order_logistics_info7'
      | 'fenxiao_order_logistics_info8'
  }
}

/**
 * A query without `?` must be given: the client's details need a `uid`, while `name` may be left
 * out.
 */
declare module '@/kit/pages/registry' {
  interface Queries {
    '/mine/distributor/invite/invite-detail': { uid: string }
    '/mine/distributor/client/client-details': { uid: string; name?: string }
    '/mine/distributor/orderdetails': { orderId: string }
    '/mine/distributor/apply/apply': { userId: string }
    '/mine/temporary/exclusive': { userId: string }
    '/mine/distributor/level/level-up-agreement': { level?: string }
  }
}
