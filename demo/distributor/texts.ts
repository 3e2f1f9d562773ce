import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const distributor: TextsOf<'distributor'> = {
  distributors_already_exist: '该手机号已经是分销员，无需再申请',
  commission_settlement_rule: '订单确认收货满7天且没有售后，收益自动结算到余额；需要审核的服务奖金，审核通过后发放。',

  // Ways to earn experience
  fenxiao_get_exp_tip1: '邀请1位有效用户',
  fenxiao_get_exp_tip2: '每完成1笔消费',

  // Income under review: {1} the time, {2} the reason
  shouyishenhe_notice_tips1: '您于{1}提交的收益审核已通过，收益已发放到余额',
  shouyishenhe_notice_tips2: '您于{1}提交的收益审核未通过，原因：{2}',

  // The steps of an order, as its history names them
  fenxiao_order_logistics_info1: '客户已付款',
  fenxiao_order_logistics_info2: '商家已发货',
  fenxiao_order_logistics_info3: '客户已收货',
  fenxiao_order_logistics_info4: '客户申请退款',
  fenxiao_order_logistics_info6: '收益已结算',
  fenxiao_order_logistics_info7: '物流信息异常，我们正在核实，核实后会继续结算',
  fenxiao_order_logistics_info8: '商家超时未发货，如{1}小时内仍未发货，订单将自动退款，收益随之取消',
}
