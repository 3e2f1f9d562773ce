/*
 * Checks eight after-sale routes. Application 5200310001 appears in three rows: listed, opened for
 * modification and reported as submitted. 5200310007 serves both the step page and the comment
 * page, so changing either record in the demo data touches several rows.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/afterSale/after-sale': { query: 'type=3', shows: '服务单号：5200310001' },
  '/packageTools/afterSale/select-after-sale-type': { query: 'orderId=8600152042&progress=3', shows: '退款退货' },
  '/packageTools/afterSale/select-shop': { query: 'type=2&orderId=8600152041&progress=3', shows: 'x2' },
  '/packageTools/afterSale/after-application': {
    query: 'applyId=5200310001&isModification=1',
    shows: '货物与描述不符',
  },
  '/packageTools/afterSale/submit-success': { query: 'type=2&applyList=[5200310001]', shows: '售后服务单申请成功' },
  '/packageTools/afterSale/after-sale-detail': { query: 'applyId=5200310003', shows: '填写快递信息' },
  '/packageTools/afterSale/step-detail': { query: 'applyId=5200310007', shows: '退款完成' },
  '/packageTools/afterSale/sale-comment': { query: 'applyId=5200310007', shows: '0/500' },
})
