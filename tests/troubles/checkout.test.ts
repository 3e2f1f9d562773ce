/*
 * Buys a course from its product page: the steps go as far as the filled-in order, and the taps
 * submit and pay it.
 */
import { press, tap } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

await checkTroubles({
  'paying an order': {
    at: '/#/mall-sub-pack/mall-product-detail?productId=3010',
    async steps({ page, type, demo }) {
      // Sets gold and balance to 0 before the purchase begins, so the order starts from a known
      // purse.
      await demo('purse?phone=13800000001&gold=0&balance=0')
      await press(page, /购买课程/)
      // Looks inside the dialog only, so a button of the same name on the page behind it can't be
      // hit.
      await tap(page.getByRole('dialog', { name: '选择规格' }), '立即购买')
      await type('开课手机', '13912345678')
      await type('孩子年级', '二年级')
    },
    taps: ['提交订单', '立即支付'],
    sends: 'shopBuyItems',
    succeeds: '已支付',
    refusal: ['ERR_CART_ITEM_COUNT_LIMIT', '该商品已达到购买上限'],
    warning: ['订单可能已提交', '查看订单'],
    truth: ['/#/mine/order/order?id=0', '数学思维启蒙课'],
  },
})
