import { errorCode } from '@/core/client/requests'
import { GONE } from '@/core/server/gone'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { newsListMgr } from '@/features/feed'
import { back, decode, usePage } from '@/kit/pages'
import type { ArticleDetail } from '../records'
import { fetchDiary } from './diary'
import { tellLists } from './ownArticle'

/** The id that a page was opened with; that of a scanned code is the second of its values. */
export function articleIdOf({ id = '', scene }: { id?: string; scene?: string }): string {
  return scene === undefined ? id : (decode(scene).split('&')[1] ?? '')
}

/** The content that the page was opened for, and what the card that opened it has left to be shown meanwhile */
export function useArticle() {
  const { options, active } = usePage('/pages/index/news/news')
  const newsId = articleIdOf(options)
  const card = getTemporaryConfig('openedCard')

  const record = useRecord<ArticleDetail>(async () => {
    if (!newsId) return MISSING
    const reply = await (options.form === 'diary' ? fetchDiary(options) : newsListMgr.getNewsDetail(newsId))
    if ('title' in reply) return reply
    if (reply.error_code === errorCode.ERR_TARGET_DELETED && active.value) {
      tellLists(newsId, Number(options.index) || 0)
      await back()
    }
    return GONE.includes(reply.error_code ?? 0) ? MISSING : undefined
  })

  return { newsId, record, card: card?.id === newsId ? card : undefined }
}
