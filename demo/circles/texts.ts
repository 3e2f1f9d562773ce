import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const circles: TextsOf<'circles'> = {
  // Comments and their replies; the count stands before this heading.
  forum_responses_count: '{1}条回复',
  feed_write_answer: '写下您的回复…',
  forum_response_post_successful: '回复成功',
  comment_deleted: '该回复已被删除',
  response_empty: '还没有回复，来说两句吧',
  response_no_more: '没有更多回复了',
}
