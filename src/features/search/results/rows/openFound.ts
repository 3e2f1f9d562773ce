import { countComments } from '@/core/content/comments/countComments'
import { newThreadType } from '@/core/content/enums'
import { openThread } from '@/core/content/threads/openThread'
import { oneAtATime } from '@/core/use/oneAtATime'
import type { FeedItem } from '@/features/feed'

/** Opens a found card on the page of its kind. The reader is told an article's category and its comments. */
export const openFound = oneAtATime(async ({ id, type, diarybook_id, askId, tag_dist }: FeedItem) => {
  const thread = { threadId: id, type, diarybook_id, ask_id: askId }
  const isArticle = type < newThreadType.VIDEO
  openThread(thread, isArticle ? { category: tag_dist?.at(-1) ?? 0, comments: await countComments(id) } : {})
})
