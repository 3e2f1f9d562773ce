import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const people: TextsOf<'people'> = {
  // The notification box
  other_no_more_reply_notice: '暂无更多回复~',
  other_no_more_system_notice: '暂无更多系统通知~',
  other_no_more_new_fans: '暂无更多新的粉丝~',
  other_no_more_new_like: '暂无更多收到的赞~',
  other_system_notice: '系统通知',
  other_add_new_fans: '新增{1}位粉丝',
  other_content_deleteed: '内容已被删除',

  // What a notice is about; the name of who did it stands before these.
  other_my_post: '我发布的主题贴',
  other_my_comment: '我的评论',
  other_my_reply: '我的回复',
  other_my_answer: '我的回答',
  other_user_post: '赞了您的主题贴',
  other_user_comment: '赞了您的评论',
  other_user_reply: '赞了您的回复',
  other_user_answer: '赞了您的回答',
  other_comment_U: '{1}评论了您',
  other_reply_U: '{1}回复了您',
  other_answer_U_question: '{1}回答了您的提问',

  // A user's home page: {1} a count, in the first text the user's name
  focus_on: '关注{1}，和{2}位粉丝一起看TA的育儿分享',
  homepage_threads_count: '{1}篇主题贴',
  viedo_publication_count: '{1}个视频贴',
  post_ask_count: '{1}个提问',
  post_answer_count: '{1}个回答',
  homepage_comments_count: '{1}条回帖',
  collection_empty: '还没有收藏，看到喜欢的就点一下星星吧',

  // Follows and fans
  followed_mine: '我的关注',
  followed_his: 'TA的关注',
  properties_followers: '我的粉丝',
  followers_his: 'TA的粉丝',
  followers_count: '{1}位粉丝',
  followers_empty: '还没有粉丝，多分享一些经验吧',
}
