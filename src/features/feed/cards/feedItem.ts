/*
 * Brings entries from the server into the shape that feed cards show. An entry becomes a
 * `FeedItem` through `toFeedItem`, and `cardProps` spreads that item over the properties of a
 * card. `editedProps` yields a partial set under the same property names from the user's own edit.
 * Both ways share `toPictures` and the summary of blocks, so an edited card follows the same rules
 * as a loaded one.
 */
import { getAnswerContentBreviary, readBlocks } from '@/core/content/blocks/contentText'
import { realThumbnails } from '@/core/content/blocks/covers'
import { STATUS_TRANSCODING } from '@/core/content/enums'
import { shownAuthor } from '@/core/content/people/authors'
import type { ThreadInfo, Thumbnail } from '@/core/content/records'
import { editOf } from '@/core/content/threads/edits'
import type { FeedItem } from '../records'

/** The card of an entry; `position` is its place in the list. */
export function toFeedItem(entry: ThreadInfo, position: number): FeedItem {
  // The prefix of the id, not `type`, tells an answer, whose reward stands in the `ask_` fields.
  const isAnswer = entry.threadId.startsWith('s')
  // `vforkey` joins place and id, so a thread that occurs at two places still gets two keys, such
  // as "0-t1" and "12-t1". With `||` a `type` of 0 becomes -1 just like a missing one, and a
  // `star` that is no number becomes 0 instead of NaN.
  return {
    id: entry.threadId,
    vforkey: `${position}-${entry.threadId}`,
    title: entry.title,
    thumbnails: toPictures(realThumbnails(entry.thumbnails)),
    comments: entry.comments || 0,
    diarybook_id: entry.diarybook_id,
    visible: true,
    tag_dist: entry.tag_dist,
    tag_school: entry.tag_school,
    is_reward: isAnswer ? entry.is_ask_reward : entry.is_reward,
    reward_money: isAnswer ? entry.ask_reward_money : entry.reward_money,
    prompt_set_reward: entry.prompt_set_reward,
    author_info: { ...entry.author_info, name: entry.author_info?.name || '' },
    source_type: entry.source_type,
    timestamp: entry.timestamp,
    likes: entry.likes || 0,
    askId: entry.ask_id,
    content: getAnswerContentBreviary(blocksOf(entry) ?? []),
    anonymity: entry.anonymity ?? 0,
    answers: entry.answers,
    type: entry.type || -1,
    cover: entry.cover,
    transCode: entry.status === STATUS_TRANSCODING,
    isAppReview: entry.is_app_review === 1,
    isFollow: entry.is_follow === 1,
    isCollect: entry.is_collect === 1,
    cost: entry.cost,
    star: Number(entry.star) || 0,
    appName: entry.app_name,
    appId: entry.app_id,
    is_self_like: entry.is_self_like,
  }
}

/** What a FeedCard is given to show the item. */
export function cardProps(item: FeedItem) {
  return {
    item,
    articleId: item.id,
    title: item.title,
    content: item.content,
    type: item.type,
    thumbnails: item.thumbnails,
    cover: item.cover,
    transCode: item.transCode,
    authorInfo: shownAuthor(item),
    sourceType: item.source_type,
    timestamp: item.timestamp,
    comments: item.comments,
    answers: item.answers,
    reward_money: item.reward_money,
    is_prompt: item.prompt_set_reward,
    star: item.star,
    cost: item.cost,
    appName: item.appName,
    appId: item.appId,
  }
}

/** Those of a card's properties that the user has changed by an edit */
export function editedProps(id: string) {
  const edit = editOf(id)
  if (!edit) return undefined
  const { title, content_html, thumbnails, cover, star, cost, app_id: appId, app_name: appName } = edit
  // A key is left out when the edit doesn't touch it. `star` and `appId` are compared with
  // undefined, so a star of 0 or an empty `appId` still counts as a change; `cost` and `appName`
  // come along just with them.
  return {
    title,
    ...(content_html && { content: getAnswerContentBreviary(readBlocks(content_html) ?? []) }),
    ...(thumbnails && { thumbnails: toPictures(thumbnails) }),
    ...(cover && { cover }),
    ...(appId !== undefined && { appId, appName }),
    ...(star !== undefined && { star: Number(star), cost }),
  }
}

/** An article of the editors may hold its blocks under `content_list`. */
const blocksOf = ({ threadId, content_html = '' }: ThreadInfo) =>
  readBlocks(content_html, threadId.startsWith('f') ? 'content_list' : undefined)

/** Without the videos at the head of the list, for which the cover stands */
function toPictures(thumbnails: Thumbnail[]) {
  // Bare addresses are wrapped first, so that the search below can read a `type` from each
  // element.
  const pictures = thumbnails.map((one) => (typeof one === 'string' ? { type: 'image' as const, url: one } : one))
  const first = pictures.findIndex(({ type }) => type !== 'video')
  // With [video, a, video] `first` is 1 and the last video stays. Videos alone give -1, which
  // needs its own case: `slice(-1)` would keep the last of them.
  return first < 0 ? [] : pictures.slice(first)
}
