/*
 * Answers four search commands over threads, users and circles. Each handler gathers its
 * candidates, and pageFound hands the search text to moderate, keeps the entries whose text holds
 * all the words and cuts one page out of them. Threads go through threadsFound first, which puts
 * them in order, so the order stands before the page is cut. Only the entries of that page are
 * then turned into the shape that the answer's list needs.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import type { FoundContent, FoundVideo, Search } from '../../src/features/search/commands.ts'
import { eContentType } from '../../src/features/search/enums.ts'
import { number, optional, text } from '../../src/kit/check.ts'
import { allUsers, type User } from '../account/users.ts'
import { type Circle, circles } from '../circles/circles.ts'
import { RECOMMENDED } from '../circles/commands.ts'
import { existingCircle, isMember } from '../circles/memberships.ts'
import { circleOf, newestFirst } from '../circles/threadLists.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { authorInfo } from '../people/social.ts'
import { moderate } from '../publishing/writing.ts'
import { blocksOf } from '../reading/blocks.ts'
import { type Thread, threadInfo, threadsFor } from '../reading/threads.ts'

const MOST_RECOMMENDED = 3
const takes = { search_key: text, anchor: text }

/** Whether a text holds each of the words, in any letter case. Blanks alone find nothing. */
export function holds(whole: string, words: string) {
  // With the g flag, match gives null for a text without words, and the fallback to false makes
  // such a search find nothing; an empty list would match everything. "Math  HELP" gives "math"
  // and "help", and both must occur, in any order and also inside longer words.
  const wanted = words.toLowerCase().match(/\S+/g)
  return wanted?.every((word) => whole.toLowerCase().includes(word)) ?? false
}

function pageFound<Entry>(all: Entry[], textOf: (entry: Entry) => string, search: Search, size?: number) {
  // The result isn't used, so moderate can stop a search only by throwing, and then nothing is
  // filtered or paged.
  moderate(search.search_key)
  const found = all.filter((entry) => holds(textOf(entry), search.search_key))
  // Cut after the filter, so a page is filled from matches alone. Only the circle search passes a
  // size.
  return pageOf(found, search.anchor, size)
}

function wordsOf(thread: Thread) {
  // Only blocks whose type starts with "t_" add their content. Joining with a blank keeps a search
  // word from matching across the end of one paragraph and the start of the next.
  const paragraphs = blocksOf(thread).filter(({ type }) => type.startsWith('t_'))
  return [thread.title, ...paragraphs.flatMap(({ content }) => content)].join(' ')
}

/** What has the word in its title comes before what only mentions it. Answers are found through their questions. */
function threadsFound(search: Search, viewer: User, isWanted: (thread: Thread) => boolean) {
  // 1 for a match in the title and 0 for none, so the difference taken in the sort is positive
  // when only the later thread matches, and that one moves up.
  const isInTitle = ({ title }: Thread) => Number(holds(title, search.search_key))
  const threads = newestFirst(threadsFor(viewer).filter((thread) => !thread.more?.ask_id && isWanted(thread)))
  // Sorting is stable, so within the two groups the threads stay newest first.
  threads.sort((one, other) => isInTitle(other) - isInTitle(one))
  return pageFound(threads, wordsOf, search)
}

const isVideo = ({ more }: Thread) => more?.type === newThreadType.VIDEO

function foundVideo(thread: Thread, viewer: User): FoundVideo {
  // Same details as threadInfo gives, except that threadId is answered under the name id.
  const { threadId, ...video } = threadInfo(thread, viewer)
  return { ...video, id: threadId }
}

function foundContent(thread: Thread, viewer: User): FoundContent {
  if (isVideo(thread)) return { ...foundVideo(thread, viewer), content_type: eContentType.video }
  const info = threadInfo(thread, viewer)
  if (info.type === newThreadType.ASK) return { ...info, content_type: eContentType.question }
  // What is neither a video nor a question is told apart by its id alone: a leading "f" makes it a
  // feed article.
  return { ...info, content_type: thread.id.startsWith('f') ? eContentType.feedArticle : eContentType.thread }
}

on('cmdSearchContentList', { takes: { ...takes, circle: optional(text) } }, ({ data, user }) => {
  // Without a circle in the request, each thread the viewer may get passes this test.
  const { entries, anchor } = threadsFound(data, user, (thread) => !data.circle || circleOf(thread) === data.circle)
  return { content_list: entries.map((thread) => foundContent(thread, user)), anchor }
})

on('cmdSearchVideoThreadList', { takes }, ({ data, user }) => {
  const { entries, anchor } = threadsFound(data, user, isVideo)
  return { thread_list: entries.map((thread) => foundVideo(thread, user)), anchor }
})

on('searchUser', { takes }, ({ data }) => {
  const registered = allUsers().filter(({ level }) => level > 0)
  const { entries, anchor } = pageFound(registered, ({ name, profile }) => `${name} ${profile}`, data)
  return { user_list: entries.map(authorInfo), anchor }
})

on('cmdSearchCircle', { takes: { ...takes, limit: number } }, ({ data, user }) => {
  const nameOf = ({ title, dist_name }: Circle) => `${title} ${dist_name}`
  const shown = (circle: Circle) => ({ ...circle, is_focus: Number(isMember(user.uid, circle._id)) })
  const { entries, anchor } = pageFound(circles, nameOf, data, data.limit)
  // A circle whose own name answers the search is not recommended beside the results.
  const others = RECOMMENDED.map(existingCircle).filter((circle) => !holds(nameOf(circle), data.search_key))
  // Recommendations come only with a request that has no anchor; one that continues a list gets
  // none.
  const recommended = data.anchor ? [] : others.slice(0, MOST_RECOMMENDED)
  return { circle_list: entries.map(shown), recommend_list: recommended.map(shown), anchor }
})
