import { openQuestion, openThread } from '@/core/content/threads/openThread'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import type { FeedItem } from '../records'

/** Opens an entry of a partition or a school on the page of its kind; `index` is its place in the list. */
export function openEntry(item: FeedItem, index: number, category = 0) {
  const { id, type, askId, diarybook_id, comments, likes } = item
  if (/^[sq]/.test(id)) commitTemporaryConfig('currSelectAnswers', item)
  if (id.startsWith('q')) openQuestion(id, { index })
  else openThread({ threadId: id, type, diarybook_id, ask_id: askId }, { category, index, comments, likes })
}
