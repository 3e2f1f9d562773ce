import { articleClass, newThreadType } from '@/core/content/enums'
import type { Likeable } from '@/core/content/people/likes'

/** What a card needs of its entry to be liked. */
export interface LikeableEntry {
  id?: string
  threadId?: string
  /** An entry of a diary names its book; the book itself doesn't. */
  diarybook_id?: string
  likes?: number
  is_self_like?: number
}

const classes: Record<number, number> = {
  [newThreadType.FEED]: articleClass.info,
  [newThreadType.DIARY]: articleClass.diary,
  [newThreadType.answer]: articleClass.answer,
}

function classOf(type: number, diarybook_id?: string) {
  if (type === newThreadType.DIARY && !diarybook_id) return articleClass.diaryBook
  return classes[type] ?? articleClass.thread
}

export const idOf = ({ threadId = '', id = threadId }: LikeableEntry) => id

/** The entry of a card for its LikeButton; `type` is one of newThreadType. */
export const likeOf = (entry: LikeableEntry, type: number = newThreadType.DEFAULT): Likeable => ({
  id: idOf(entry),
  type: classOf(type, entry.diarybook_id),
  isOn: Boolean(entry.is_self_like),
  count: entry.likes ?? 0,
})
