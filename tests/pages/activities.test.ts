import { checkPages } from '../support/checkPages.ts'

const as = '13800000001'

await checkPages({
  '/packageTools/activity/activity': { as, shows: '添加孩子档案' },
  '/packageTools/activity/detail': { as, query: 'activityId=2003&award=2', shows: '好友发布了主题贴' },
})
