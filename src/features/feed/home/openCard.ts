/*
 * Leaves a note of the card and a report before it hands over to `openThread`.
 */
import { sendReport } from '@/core/client/requests'
import { openThread } from '@/core/content/threads/openThread'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import type { FeedItem } from '../records'

/** Opens what a card of the home tab stands for. */
export function openCard({ id, type, title, author_info, diarybook_id, askId, comments, likes }: FeedItem) {
  // Stored before navigation, so it is there when the page starts.
  commitTemporaryConfig('openedCard', { id, title, author_info })
  // Not awaited: the page opens without waiting for the server.
  sendReport('cmdReadFromRecommend', { thread_id: id }, { canBeOvertaken: true })
  openThread({ threadId: id, type, diarybook_id, ask_id: askId }, { category: 0, index: 0, comments, likes })
}
