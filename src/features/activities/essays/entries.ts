/*
 * Loads what is shown of an essay collection: a heading made from the activity, and its entries
 * page by page as feed cards. `loadEntries` takes an anchor and returns the next one, together
 * with `ended`, which tells whether there is more to ask for. Both functions give undefined when
 * the server yields nothing.
 */
import { requestBody } from '@/core/client/requests'
import { shorten } from '@/core/format/text'
import { unixNow } from '@/core/format/time'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { type FeedItem, toFeedItem } from '@/features/feed'
import { loadActivity } from '../activities'
import type { EssayEntry } from '../records'

/** In place of the id of a reward */
export const ALL_ENTRIES = -1

const LONGEST_TITLE = 15

/** What stands above the entries. After the collection's end, and for one reward, they are its winners. */
export async function loadResultHead(activityId: string, rewardId: number) {
  const activity = await loadActivity(activityId, { inAnyStatus: true })
  if (!activity) return

  const { title = '', data } = activity.parame_json
  // `end_time` is in unix seconds. At that very second the collection already counts as ended.
  const isShowDetailPart = unixNow() < activity.end_time && rewardId === ALL_ENTRIES
  // `title` stands after the spread, so a field of that name in `data` can't replace it.
  return { ...data, isShowDetailPart, title: shorten(isShowDetailPart ? title : `${title}获奖名单`, LONGEST_TITLE) }
}

export async function loadEntries(activity_id: string, activity_reward_id: number, anchor: string) {
  const limit = await getParamValue(ParamEnum.ESSAY_PAGE_SIZE)
  const page = await requestBody('getThreadListByActivityId', { activity_id, activity_reward_id, limit, anchor })
  if (!page) return
  const items = (page.thread_list ?? []).map(cardOf)
  // With a limit of 20, a page of 19 is the last one; a full page goes on unless its anchor is
  // '0'.
  return { items, anchor: page.anchor, ended: items.length < limit || page.anchor === '0' }
}

/**
 * `comments` uses `||`, so a count of 0 also falls back to `answers`.
 */
const cardOf = (entry: EssayEntry, place: number): FeedItem => ({
  ...toFeedItem(entry, place),
  content: entry.content ?? '',
  comments: entry.comments || entry.answers || 0,
})
