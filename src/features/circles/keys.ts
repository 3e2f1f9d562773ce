export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    circles:
      | 'forum_responses_count'
      | 'feed_write_answer'
      | 'forum_response_post_successful'
      | 'comment_deleted'
      | 'response_empty'
      | 'response_no_more'
  }
}
