import { getAnswerContentBreviary, readBlocks } from '@/core/content/blocks/contentText'
import type { ThreadInfo } from '@/core/content/records'

/** Not used yet. A thread of the forum as the record of a review card */
export const packReview = ({ threadId, author_info, thumbnails, content_html = '', ...thread }: ThreadInfo) => ({
  threadId,
  /** The key of its row in a list */
  vforkey: threadId,
  title: thread.title,
  author: author_info?.name ?? '',
  author_info,
  thumbnails: [...(thumbnails ?? [])],
  comments: thread.comments,
  likes: thread.likes,
  visible: true,
  source_type: -1,
  tag_school: thread.tag_school,
  timestamp: thread.timestamp,
  askId: thread.ask_id,
  content: getAnswerContentBreviary(readBlocks(content_html) ?? []),
  contentHtml: content_html,
  anonymity: thread.anonymity ?? 0,
  cost: thread.cost,
  recommend: thread.recommend,
  score: thread.star,
})
