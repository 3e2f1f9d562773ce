/*
 * Lists the threads in the circle of one app, for the forum on its page. The app id leads to the
 * circle, whose threads are ordered, filtered by type and quality, cut to a page and rendered for
 * the user.
 */
import { eThreadSortType, newThreadType } from '../../src/core/content/enums.ts'
import { listOf, number, text } from '../../src/kit/check.ts'
import { threadsIn } from '../circles/threadLists.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { threadInfo } from '../reading/threads.ts'
import { existingApp } from './apps.ts'
import { circleOf } from './views.ts'

const QUERY = { app_id: text, anchor: text, limit: number, sort_key: text, type_list: listOf(number), good: number }

/** Only this thread carries an `app_id`, since a tap on the last line of such a card opens the app's page once more. */
const LEADS_TO_ITS_APP = 't1008'

on('cmdQueryForumByAppId', { takes: QUERY }, ({ data, user }) => {
  const order = data.sort_key === 'last_reply_ts' ? eThreadSortType.newestReply : eThreadSortType.newestPublished
  // A thread without a type counts as DEFAULT, and an empty `type_list` lets nothing through. With
  // `good` at 1 just the good threads stay; other values keep both sorts.
  const threads = threadsIn(circleOf(existingApp(data.app_id))._id, user, order)
    .filter(({ more }) => data.type_list.includes(more?.type ?? newThreadType.DEFAULT))
    .filter(({ good }) => good || data.good !== 1)
  const { entries, anchor } = pageOf(threads, data.anchor, data.limit)
  const list = entries.map((thread) => ({
    ...threadInfo(thread, user),
    app_id: thread.id === LEADS_TO_ITS_APP ? data.app_id : undefined,
  }))
  return { list, anchor }
})
