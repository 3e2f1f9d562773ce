import { ref } from 'vue'
import { errorCode } from '@/core/server/client'
import { getTemporaryConfig } from '@/core/user/userConfig'
import { newsListMgr } from '@/features/feed'
import { back, type Query, usePage } from '@/kit/pages'
import { fetchDiary } from './diary'
import type { ArticleDetail } from './records'

/** The id that a page was opened with; that of a scanned code is the second of its values. */
export function articleIdOf({ id = '', scene }: Query): string {
  if (scene === undefined) return id
  try {
    return decodeURIComponent(scene).split('&')[1] ?? ''
  } catch {
    return ''
  }
}

/** What the card that opened an article leaves for its page, to be seen at once. */
type OpenedCard = { id: string } & Pick<ArticleDetail, 'title' | 'author_info'>

const { ERR_THREAD_NOT_EXIST, ERR_FEEDS_NOT_EXIST, ERR_DIARY_NOT_EXIST, ERR_TARGET_DELETED } = errorCode
const MISSING: (number | undefined)[] = [
  ERR_THREAD_NOT_EXIST,
  ERR_FEEDS_NOT_EXIST,
  ERR_DIARY_NOT_EXIST,
  ERR_TARGET_DELETED,
]

/** The content that the page was opened for */
export function useArticle() {
  const { options, active } = usePage()
  const newsId = articleIdOf(options)
  const card = getTemporaryConfig<OpenedCard>('openedCard')
  const article = ref<ArticleDetail>()
  /** Why there is nothing to read */
  const problem = ref<'missing' | 'failed' | undefined>(newsId ? undefined : 'missing')

  async function loadArticle() {
    if (!newsId) return
    problem.value = undefined
    const request = options.form === 'diary' ? fetchDiary(options) : newsListMgr.getNewsDetail<ArticleDetail>(newsId)
    const reply = await request.catch(() => ({ error_code: undefined }))
    if ('title' in reply) article.value = reply
    else if (reply.error_code === ERR_TARGET_DELETED && active.value) await back()
    else if (!article.value) problem.value = MISSING.includes(reply.error_code) ? 'missing' : 'failed'
  }

  return { newsId, article, card: card?.id === newsId ? card : undefined, problem, loadArticle }
}
