/**
 * Merges the text ids and page queries of this feature into interfaces declared elsewhere; it
 * holds types alone and does nothing at run time. The empty export makes it a module, without
 * which `declare module` would declare those modules instead of adding to them.
 */
export {}

declare module '@/core/tables/textIds' {
  // Each member is a group, with its ids as a union of string literals. They count exactly as
  // spelled, odd ones such as `other_content_deleteed` included.
  interface TextIds {
    people:
      | 'other_no_more_reply_notice'
      | 'other_no_more_system_notice'
      | 'other_no_more_new_fans'
      | 'other_no_more_new_like'
      | 'other_system_notice'
      | 'other_add_new_fans'
      | 'other_content_deleteed'
      | 'other_my_post'
      | 'other_my_comment'
      | 'other_my_reply'
      | 'other_my_answer'
      | 'other_user_post'
      | 'other_user_comment'
      | 'other_user_reply'
      | 'other_user_answer'
      | 'other_comment_U'
      | 'other_reply_U'
      | 'other_answer_U_question'
      | 'focus_on'
      | 'homepage_threads_count'
      | 'viedo_publication_count'
      | 'post_ask_count'
      | 'post_answer_count'
      | 'homepage_comments_count'
      | 'collection_empty'
      | 'followed_mine'
      | 'followed_his'
      | 'properties_followers'
      | 'followers_his'
      | 'followers_count'
      | 'followers_empty'
    /**
     * An id of this group can also arrive from the server, as `message_subscribe_wechatVIP` does
     * in the `parame_list` of a system notice, so respelling it here alone would part the two.
     */
    notices:
      | 'comment_delete_notice'
      | 'article_comments_delete'
      | 'answer_comments_delete'
      | 'article_delete'
      | 'question_delete'
      | 'answer_delete'
      | 'merchants_off_shelves_tip1'
      | 'merchants_off_shelves_tip2'
      | 'diary_item_not_on_sell'
      | 'diary_no_pass'
      | 'diary_to_modify'
      | 'answer_comment_reward'
      | 'comment_vote_notice'
      | 'huojiangtongzhi'
      | 'canyutongzhi'
      | 'my_shouhou_message1'
      | 'my_shouhou_message2'
      | 'my_shouhou_message3'
      | 'my_shouhou_message6'
      | 'fenxiao_notice_tips3'
      | 'fenxiao_message_invite'
      | 'withdraw_result_message1'
      | 'withdraw_result_message2'
      | 'withdraw_result_message3'
      | 'withdraw_result_message4'
      | 'withdraw_fail_message'
      | 'withdraw_fail_message1'
      | 'message_subscribe_wechatVIP'
  }
}

declare module '@/kit/pages/registry' {
  // Fields without a question mark are required. `tabType` has two meanings: for the news box it
  // is an eNewsType, for the focus page an eFocusFansTabType.
  interface Queries {
    /** Without a uid both show the user herself. */
    '/mine/person': { uid?: string; pageType?: 'other' | 'person' | 'publish'; tabType?: number; share?: 1 }
    '/mine/focus_fans': { uid?: string; isFocus: number; tabType?: number; edit?: 1; share?: 1 }
    '/mine/news-notify/news_box': { tabType: number }
  }
}
