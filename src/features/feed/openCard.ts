import { goArticleDetail } from '@/core/appHelpers'
import { command, sendRequest } from '@/core/client'
import { commitTemporaryConfig } from '@/core/userConfig'
import { newThreadType } from '@/core/util/enums'
import { push } from '@/kit/pages'
import type { FeedItem } from './records'

/** Opens what a card of the home tab stands for. */
export function openCard({ id, type, title, author_info, diarybook_id, comments, likes }: FeedItem) {
  commitTemporaryConfig('openedCard', { id, title, author_info }) // the page shows them at once
  sendRequest(command.cmdReadFromRecommend, { thread_id: id }).catch(() => {})
  if (type === newThreadType.VIDEO) void push(`/community/video/video-details?id=${id}&index=0`)
  else if (type === newThreadType.DIARY) goArticleDetail(id, { bid: diarybook_id, is_desc: 1, form: 'diary' })
  else goArticleDetail(id, { category: 0, index: 0, comments, likes })
}
