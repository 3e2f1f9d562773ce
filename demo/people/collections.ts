/*
 * Answers the lists of what a user has collected. One stored list of ids serves threads and diary
 * books alike: each command brings its own candidates, and the ids that match none of them fall
 * out before the paging.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import { listOf, number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { liveBooks } from '../answers/diaries/books.ts'
import { bookInfo } from '../answers/diaries/views.ts'
import { on } from '../frame/commands.ts'
import { shrinkingPage } from '../frame/paging.ts'
import { threadInfo, threads } from '../reading/threads.ts'
import { relations } from './social.ts'

/** A page of those candidates that the user has collected, the last collected first. Nobody sees another's collection. */
function collected<Entry extends { id: string }>(candidates: Entry[], user: User, anchor: string) {
  // Reversed on a copy, so that the stored order stays the earliest first.
  const ids = [...relations(user.uid).collects].reverse()
  // Going through the ids rather than the candidates keeps the order of collecting. `total_count`
  // leaves out deleted entries and other kinds too.
  const all = ids.flatMap((id) => candidates.find((entry) => entry.id === id) ?? [])
  return { ...shrinkingPage(all, anchor), total_count: all.length }
}

function collectedThreads(types: number[], user: User, anchor: string) {
  // A thread without a type counts as `DEFAULT`.
  const live = threads().filter(({ deleted, more }) => !deleted && types.includes(more?.type ?? newThreadType.DEFAULT))
  const { entries, ...page } = collected(live, user, anchor)
  return { ...page, list: entries.map((thread) => threadInfo(thread, user)) }
}

on('myFavInfo', { takes: { anchor: text, type_list: listOf(number) } }, ({ data, user }) => {
  // Same page as for the answers, but this command's list goes by another name.
  const { list, ...page } = collectedThreads(data.type_list, user, data.anchor)
  return { ...page, info_list: list }
})

on('myFavAnswer', { takes: { anchor: text } }, ({ data, user }) =>
  collectedThreads([newThreadType.answer], user, data.anchor),
)

on('myFavDiaryBook', { takes: { anchor: text } }, ({ data, user }) => {
  const { entries, ...page } = collected(liveBooks(), user, data.anchor)
  return { ...page, diary_book_list: entries.map((book) => bookInfo(book, user)) }
})
