/**
 * Adds the text ids of the owner `core` to the interface TextIds, for the type checker alone. The
 * empty export makes this a module, so that the declaration below extends textIds.ts instead of
 * declaring a module anew.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    /**
     * TextId is the union over all owners, so an id listed here is accepted by getTextById.
     */
    core:
      | 'common_confirm'
      | 'common_cancel'
      | 'common_save'
      | 'common_not_save'
      | 'comment'
      | 'forum_comments'
      | 'forum_likes'
      | 'forum_my_followed'
      | 'forum_followed'
      | 'homepage_follows'
      | 'other_reply'
      | 'other_reply_notice'
      | 'other_user'
      | 'banned_processing'
      | 'common_deleted'
      | 'common_inappropriate'
      | 'course_disappear'
      | 'create_order_file'
      | 'goods_disappear'
      | 'goods_down'
      | 'goods_price_not_right'
      | 'goods_sold_out'
      | 'order_timeout_try_again'
      | 'phone_number_notright'
      | 'text_verification_limit'
      | 'titles_processing_01'
      | 'titles_processing_02'
      | 'delete_successful'
      | 'dislike_feedback'
      | 'forum_block_successful'
      | 'forum_not_interested_feedback'
  }
}
