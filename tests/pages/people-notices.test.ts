/*
 * Checks the notices and one box, picked by `tabType`.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/news-notify/news-notify': { shows: '您的帖子被推荐到首页' },
  '/mine/news-notify/news_box': { query: 'tabType=7', shows: '发货提醒' },
})
