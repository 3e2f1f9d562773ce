import { requestReply } from '@/core/client/requests'
import { articleClass, newThreadType } from '@/core/content/enums'
import { setMyFollowedUser } from '@/core/content/people/follows'
import type { Likeable } from '@/core/content/people/likes'
import { collectOperate } from '@/core/content/people/social'
import type { ArticleDetail } from '../records'

export const likeOfNews = (id: string, { type, is_like, like_count }: ArticleDetail): Likeable => ({
  id,
  type: type === newThreadType.DIARY ? articleClass.diary : articleClass.thread,
  isOn: Boolean(is_like),
  count: like_count,
})

/** An entry is collected with its whole diary book. */
export async function onCollectNews(newsId: string, article: ArticleDetail) {
  const info = newsId.startsWith('f') ? articleClass.info : articleClass.thread
  const [id, type] = article.book ? [article.book.id, articleClass.diaryBook] : [newsId, info]
  await collectOperate(id, type, article.is_collect ? 0 : 1, (state) => {
    const is_collect = Number(state === 1)
    article.collect_count += is_collect - article.is_collect
    article.is_collect = is_collect
  })
}

/**
 * Not used yet. The author's profile as the server answers it, with the children. No page needs it, since articles
 * bring their author.
 */
export const myInfoChildren = (author_id: string) => requestReply('myInfo', { author_id })

export async function onFocusUser(article: Pick<ArticleDetail, 'author_info' | 'is_focus'>) {
  const state = await setMyFollowedUser(article.author_info.uid, article.is_focus ? 0 : 1)
  if (state !== undefined) article.is_focus = state
}
