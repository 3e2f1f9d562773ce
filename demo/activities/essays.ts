/*
 * Lists the entries of an essay collection page by page, newest first, for a running collection as
 * well as an ended one. The activity is looked up first, because its end time limits which threads
 * count.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { blocksOf } from '../reading/blocks.ts'
import { threadInfo, threadsFor } from '../reading/threads.ts'
import { activitiesFor } from './activities.ts'

const ALL_ENTRIES = -1

/** Only the collection that has ended has any. */
const WINNERS = ['t1772', 't1020', 't1773']

const QUERY = { activity_id: text, activity_reward_id: number, limit: number, anchor: text }

on('getThreadListByActivityId', { takes: QUERY }, ({ data, user }) => {
  const { _id, end_time } =
    activitiesFor(user).find(({ _id }) => _id === data.activity_id) ?? fail(errorCode.ERR_NOT_FIND_ACTIVITY)
  // The activity is checked before the winners, so a running collection shows none. Any reward id
  // other than -1 gives the same winners.
  const list = threadsFor(user)
    .filter(({ activity, timestamp }) => activity === _id && timestamp <= end_time)
    .filter(({ id }) => data.activity_reward_id === ALL_ENTRIES || WINNERS.includes(id))
    .sort((one, other) => other.timestamp - one.timestamp)

  const { entries, anchor } = pageOf(list, data.anchor, data.limit)
  // The content is cut down to the first text block of type `t_0`, or to an empty string when a
  // thread has none.
  const thread_list = entries.map((thread) => ({
    ...threadInfo(thread, user),
    content: String(blocksOf(thread).find(({ type }) => type === 't_0')?.content ?? ''),
  }))
  return { thread_list, anchor }
})
