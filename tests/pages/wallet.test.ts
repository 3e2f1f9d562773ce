import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/creator/creator': { as: '13800000008', shows: '已达到最高级' },
  '/mine/creator/rules/rules': { shows: '什么是推广作品' },
  '/mine/creator/level/level': { shows: '发布一篇推广作品' },
  '/mine/creator/work-list/work-list': { shows: '一年级的书包背了一学期' },
  '/mine/creator/bill/bill': { query: 'type=0', shows: '购买关联商品' },
})
