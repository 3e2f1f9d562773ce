import { newThreadType } from '@/core/content/enums'
import { type Openable, openQuestion, openThread } from '@/core/content/threads/openThread'

/** Opens a card or a pinned thread of a circle. The reader shows the counts until it has its own. */
export function openCircleThread(entry: Openable, counts: { comments?: number; likes?: number } = {}) {
  if (entry.type === newThreadType.ASK) openQuestion(entry.threadId, { category: 0, isOther: 1 })
  else openThread(entry, { category: 0, ...counts })
}
