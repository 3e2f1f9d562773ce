/*
 * Checks four circle routes; the comment page needs the thread, the comment type and the comment's
 * id together.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/community/community': { shows: '睡前十五分钟' },
  '/circleManage/choiceCircle': { shows: '带娃去露营' },
  '/community/post/circle-detail': { query: 'category=c102', shows: '凑十法讲了三遍没懂' },
  '/community/comment-detail/comment-detail': {
    query: 'threadId=t1001&commentType=0&commentId=c-t1001-11',
    cameFor: '改了三次才定下来的时间表',
    shows: '贴在冰箱上了',
  },
})
