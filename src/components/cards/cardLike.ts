import { computed, reactive } from 'vue'
import { articleClass, newThreadType } from '@/core/content/enums'
import { ownLike } from '@/core/content/people/ownLikes'
import { likeOperate } from '@/core/content/people/social'

/** What a card needs of its entry to be liked. */
export interface Likeable {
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

export const idOf = ({ threadId = '', id = threadId }: Likeable) => id

/** How an entry is liked, with what the user has done since it was loaded. It is reactive. */
export const shownLike = (entry: Likeable) =>
  ownLike(idOf(entry), { isOn: Boolean(entry.is_self_like), count: entry.likes ?? 0 })

/** The user's like of an entry, wherever it was given. It shows at once and stays, whatever the server answers. */
export function likeOf(entry: Likeable, type: number) {
  const like = computed(() => shownLike(entry))
  return reactive({
    isOn: computed(() => like.value.isOn),
    count: computed(() => like.value.count),
    toggle: () => void likeOperate(idOf(entry), classOf(type, entry.diarybook_id), like.value.isOn ? 0 : 1),
  })
}
