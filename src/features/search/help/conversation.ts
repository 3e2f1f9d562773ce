import { requestBody } from '@/core/client/requests'
import { showChatTime } from '@/core/format/time'
import type { ListPage } from '@/core/use/lists/usePagedList'
import { eFeedbackType, type FeedbackItem } from './commands'

const isShown = ({ type, is_edit }: FeedbackItem) =>
  (type === eFeedbackType.text || type === eFeedbackType.picture) && (is_edit === 0 || is_edit === 1)

/** The next page that has something to show, the newest message first */
export async function loadFeedback(anchor: string): Promise<ListPage<FeedbackItem> | undefined> {
  const page = await requestBody('getFeedback', { anchor, uid: '' })
  if (!page) return
  const items = page.feedback_list.filter(isShown)
  const ended = page.anchor === '0' || !page.feedback_list.length
  return items.length || ended ? { items, anchor: page.anchor, ended } : loadFeedback(page.anchor)
}

/** Oldest first. Messages of one instant have one time above them; a key stays when older ones come in front. */
export const rowsOf = (newestFirst: FeedbackItem[]) =>
  newestFirst
    .map((message, key) => ({
      ...message,
      key,
      time: message.ts === newestFirst[key + 1]?.ts ? '' : showChatTime(message.ts),
    }))
    .reverse()
