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

declare module '@/kit/pages/registry' {
  interface Queries {
    '/community/post/circle-detail': { category: string; categoryName?: string; share?: 1 }
    /** The comment is handed over, or named by its id, or found by that of a reply under it. */
    '/community/comment-detail/comment-detail': {
      threadId: string
      commentId?: string
      commentType?: number
      category?: number
      index?: number
      source?: string
      from?: string
      id?: string
      refpleyId?: string
      pageType?: number
      isComment?: 1
    }
  }
}
