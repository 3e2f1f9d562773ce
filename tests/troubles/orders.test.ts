/*
 * Follows an after-sale request through three actions: applying for a refund, changing a request
 * and rating one. Applying starts from an order, the other two from the applyId of an existing
 * request. A new request is looked for in the list, a changed or rated one on its own detail page.
 */
import { pick } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

await checkTroubles({
  'asking for a refund': {
    at: '/#/packageTools/afterSale/after-application?orderId=8600152048&type=1',
    async steps({ page, type }) {
      // A new application needs its state and reason picked as well as a description.
      await pick(page, '收货状态', '已收到货')
      await pick(page, '申请原因', '快递一直未送达')
      await type('申请说明', '少了一个零件')
    },
    taps: ['提交'],
    sends: 'cmdShopSaleServiceApply',
    succeeds: '售后服务单申请成功',
    refusal: ['ERR_SHOP_ITEM_REFUND_AMOUNT_OVER', '退款金额不正确'],
    warning: ['申请可能已提交', '查看申请'],
    truth: ['/#/packageTools/afterSale/after-sale?type=1', '5200310011'],
    toLogin: [],
  },
  'changing an after-sale request': {
    at: '/#/packageTools/afterSale/after-application?applyId=5200310001&isModification=1',
    // Only the description is typed here, since the address names an existing request. The new
    // words are then looked for on its detail page.
    steps: ({ type }) => type('申请说明', '还少了说明书'),
    taps: ['提交'],
    sends: 'cmdShopSaleServiceApplyModify',
    succeeds: '售后服务单修改成功',
    refusal: ['ERR_SHOP_ITEM_REFUND_AMOUNT_OVER', '退款金额不正确'],
    truth: ['/#/packageTools/afterSale/after-sale-detail?applyId=5200310001', '还少了说明书'],
    toLogin: [],
  },
  'rating an after-sale request': {
    at: '/#/packageTools/afterSale/sale-comment?applyId=5200310007',
    async steps({ page, type }) {
      // Picks the stars by their accessible name, before the words that go with them.
      await page.getByRole('radio', { name: '5星' }).tap()
      await type('描述具体情况', '处理得很快')
    },
    taps: ['提交评价'],
    sends: 'cmdShopSaleServiceBuyerComment',
    succeeds: '申请记录',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '不合适的文字'],
    truth: ['/#/packageTools/afterSale/after-sale-detail?applyId=5200310007', /^售后已完成$/],
  },
})
