import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const publishing: TextsOf<'publishing'> = {
  // Shown without its scheme; links put "http://" before it.
  post_web_url: 'post.velmora.example',
  forum_post_web_tip: '在电脑上写长文更方便，点击复制网址',

  // The post page: {1} and {2} the shortest and the longest title
  forum_ask_title_desc: '输入标题（{1}~{2}个字）',
  forum_post_image_limit: '最多添加{1}张图片',
  forum_post_save_ask: '要保存已填写的内容吗？',
  feed_sure_noedit: '确定放弃这次修改吗？',
  post_a_reward: '悬赏提问',
  reward_sum_one: '悬赏{1}元',

  // Where a post goes
  forum_tags: '发布到',
  forum_sector_mine: '我的分区',
  forum_sector_other: '其他分区',

  // Goods for a post
  commodity_APP_keywords: '搜索商品或应用',
  no_related_commodity: '没有找到相关商品',
  shop_off_shelves: '商品已下架',

  // After publishing
  forum_post_success: '发布成功',
  'question_post _successful': '提问发布成功',
  answer_post_successful: '回答发布成功',
  evaluating_post_success: '发布成功',
  edit_successful: '修改成功',
  bu_neng_fa_tie: '内容里的商品已下架，请移除后再发布',
  have_commented_on_the_app: '您已经点评过这款应用了',
}
