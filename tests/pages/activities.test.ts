/*
 * Checks four activity routes, three of them under the same account; the cash-activity row names
 * none.
 */
import { checkPages } from '../support/checkPages.ts'

const as = '13800000001'

// complete.test.ts finds these keys by reading the source as text, so they must stay quoted, with
// a leading slash.
await checkPages({
  '/packageTools/activity/activity': { as, shows: '添加孩子档案' },
  '/packageTools/activity/cash-activity': {
    query: '_id=2006&share=1&uid=10001&stencilId=103',
    shows: '送给您一个新人红包',
  },
  '/packageTools/activity/essay-collection-result': { as, query: 'activityId=2005', shows: '第一次堆雪人' },
  '/packageTools/activity/detail': { as, query: 'activityId=2003&award=2', shows: '好友发布了主题贴' },
})
