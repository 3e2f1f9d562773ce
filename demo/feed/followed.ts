/*
 * Builds the feed of threads whose author or school the viewer follows, and marks each with the
 * reason it is there. Both commands take the same page from `followedPage` and differ only in the
 * names of their fields.
 */
import { eFollowArticleType } from '../../src/core/content/enums.ts'
import { text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { feedFor, isByFollowed, type Thread, threadInfo } from '../reading/threads.ts'
import { followedSchoolTags } from './categories.ts'

/** Why the thread stands in the viewer's feed, if it does: its author or its school is followed. */
function reasonFor(thread: Thread, viewer: User) {
  // A followed author outranks a followed school, so a thread that matches both is marked `user`.
  if (isByFollowed(thread, viewer)) return eFollowArticleType.user
  if (thread.schools?.some((tag) => followedSchoolTags(viewer.uid).includes(tag))) return eFollowArticleType.tagShool
}

function followedPage(from: string, viewer: User) {
  // Threads without a reason are dropped before paging, so a page isn't thinned out by threads
  // that the viewer doesn't follow.
  const followed = feedFor(viewer).flatMap((thread) => {
    const source_type = reasonFor(thread, viewer)
    return source_type ? { thread, source_type } : []
  })
  const { entries, anchor } = pageOf(followed, from)
  return { anchor, list: entries.map(({ thread, source_type }) => ({ ...threadInfo(thread, viewer), source_type })) }
}

on('focusThreadList', { takes: { anchor: text } }, ({ data, user }) => {
  const { anchor, list } = followedPage(data.anchor, user)
  return { anchor, threads_list: list }
})

on('getViewFollowedInfoList', { takes: { anchor: text } }, ({ data, user }) => {
  const { anchor, list } = followedPage(data.anchor, user)
  // The anchor '0' marks the last page.
  return { anchor, info_list: list, is_finish: Number(anchor === '0') }
})
