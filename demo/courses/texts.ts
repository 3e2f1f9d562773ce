import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const courses: TextsOf<'courses'> = {
  // Shares: {1} the app's name, {2} how much parents have written about it
  share_wechat_app: '{1}好不好？看看家长们写的{2}条点评和讨论',
  share_wechat_app2: '{1}适合孩子吗？先看看它教什么',
  share_wechat_app_summary: '{1}，点开看课程和真实点评',

  // The course elements of an app: {1} its name, or their number
  share_app_data_title: '{1}的课程，都教些什么',
  share_app_data_content: '整理了{1}项课程要素，一张表看明白',
}
