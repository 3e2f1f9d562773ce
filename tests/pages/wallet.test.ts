/*
 * Checks twelve routes on balance, coins and creator income. The balance 1286.50 stands in two
 * rows, and bounty.test.ts and checkout.test.ts expect it too, so changing it in the demo data
 * affects all of them. Two rows use another account.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/gold-coin/my_wallet': { shows: '1286.50' },
  '/mine/gold-coin/small-change/small-change': { cameFor: '1286.50', shows: '/去回答' },
  '/mine/gold-coin/small-change/real-name': { as: '13800000008', shows: '您已完成了实名认证' },
  '/mine/gold-coin/small-change/balance-record': { shows: '回答被采纳' },
  '/mine/gold-coin/gold-coin': { cameFor: '2680', shows: '评价商品' },
  '/mine/gold-coin/gold-record': { shows: '邀请好友注册' },
  '/mine/gold-coin/coupon': { shows: '新年好物通用券' },
  '/mine/creator/creator': { as: '13800000008', shows: '已达到最高级' },
  '/mine/creator/rules/rules': { shows: '什么是推广作品' },
  '/mine/creator/level/level': { shows: '发布一篇推广作品' },
  '/mine/creator/work-list/work-list': { shows: '一年级的书包背了一学期' },
  '/mine/creator/bill/bill': { query: 'type=0', shows: '购买关联商品' },
})
