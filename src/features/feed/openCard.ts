import type { FeedItem } from '@/core/content/records'
import { command, sendRequest } from '@/core/server/client'
import { commitTemporaryConfig } from '@/core/user/userConfig'
import { openThread } from './openThread'

/** Opens what a card of the home tab stands for. */
export function openCard({ id, type, title, author_info, diarybook_id, comments, likes }: FeedItem) {
  commitTemporaryConfig('openedCard', { id, title, author_info }) // the page shows them at once
  sendRequest(command.cmdReadFromRecommend, { thread_id: id }).catch(() => {})
  openThread({ threadId: id, type, diarybook_id }, { category: 0, index: 0, comments, likes })
}
