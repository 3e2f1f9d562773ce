import { shallowReactive } from 'vue'
import type { ThreadInfo } from '../records'

/** What an edit can change of a card */
export type CardEdit = Pick<ThreadInfo, 'title'> &
  Partial<Pick<ThreadInfo, 'content_html' | 'thumbnails' | 'cover' | 'star' | 'cost' | 'app_id' | 'app_name'>>

const edits = shallowReactive(new Map<string, CardEdit>())

/** The server has taken an edit. Lists keep their rows and the reader's place, so their cards learn of it here. */
export const noteEdit = (id: string, edit: CardEdit) => void edits.set(id, edit)

/** The user's last edit of the content in this run. It is reactive. */
export const editOf = (id: string) => edits.get(id)
