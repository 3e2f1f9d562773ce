import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const reviews: TextsOf<'reviews'> = {
  // {1} the app, {2} the score
  share_wechat_appcomments: '{1}得了{2}分，看看这位家长怎么说',
  share_moment_appcomments: '{1}：{2}分，一位家长的真实点评',

  // The names are empty while fewer than two apps are compared.
  share_app_compare_title: '课程对比：{1} {2}',
  share_app_compare_content: '从{1}个方面逐项对比，帮孩子选对课',
}
