import { requestReply } from '@/core/client/requests'
import { articleClass, newThreadType } from '@/core/content/enums'
import type { Likeable } from '@/core/content/people/likes'
import { countMarks, isMarked } from '@/core/content/people/marks'
import { collectOperate } from '@/core/content/people/social'
import type { ArticleDetail } from '../records'

export const likeOfNews = (id: string, { type, is_like, like_count }: ArticleDetail): Likeable => ({
  id,
  type: type === newThreadType.DIARY ? articleClass.diary : articleClass.thread,
  isOn: Boolean(is_like),
  count: like_count,
})

/** How an article is collected by now. An entry is collected with its whole diary book. */
export function collectionOf(newsId: string, { book, is_collect, collect_count }: ArticleDetail) {
  const id = book?.id ?? newsId
  const isOn = isMarked('collection', id, is_collect)
  return { id, isOn, count: countMarks('collection', id, is_collect, collect_count) }
}

export function onCollectNews(newsId: string, article: ArticleDetail) {
  const { id, isOn } = collectionOf(newsId, article)
  const info = newsId.startsWith('f') ? articleClass.info : articleClass.thread
  return collectOperate(id, article.book ? articleClass.diaryBook : info, isOn ? 0 : 1)
}

/**
 * Not used yet. The author's profile as the server answers it, with the children. No page needs it, since articles
 * bring their author.
 */
export const myInfoChildren = (author_id: string) => requestReply('myInfo', { author_id })
