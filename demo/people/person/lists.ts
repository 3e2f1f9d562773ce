/*
 * Answers the list commands of a person's page: threads, questions and answers, diary books, and
 * replies. A handler gathers the rows of one user, deleted ones included, and chooses a rank from
 * the requested sort. `pageAfter` then orders the rows, cuts the page and counts what is left. The
 * anchor sent back by the client is the sole link between two pages.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import type { ThreadInfo } from '../../../src/core/content/records.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import type { UserListQuery, UserReply } from '../../../src/features/people/person/commands.ts'
import { number, text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { diaryBooks } from '../../answers/diaries/books.ts'
import { bookInfo } from '../../answers/diaries/views.ts'
import { isRewardOpen } from '../../answers/questions/rewards.ts'
import { fail, on } from '../../frame/commands.ts'
import { threadInfo, threads } from '../../reading/threads.ts'
import { userReplies } from './replies.ts'

/**
 * `deleted` stays outside the entry: paging needs it, but it is not part of what the client is
 * sent.
 */
interface Row<Entry> {
  id: string
  deleted?: boolean
  entry: Entry
}

/** Entries with a higher rank come first. */
type Rank<Entry> = (entry: Entry) => number

/** The anchor is the id of the last entry given. A deleted one keeps its place, so that no page shifts. */
function pageAfter<Entry>(rows: Row<Entry>[], { anchor, page_size }: UserListQuery, rank?: Rank<Entry>) {
  // A sort outside the caller's table arrives here as an undefined rank and is refused.
  if (!rank) return fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // Sorts in place, which is fine because callers build the array per request. The sort is stable,
  // so equal ranks keep their order from page to page.
  const sorted = rows.sort((one, other) => rank(other.entry) - rank(one.entry))
  // '0' means the end was reached and gives an empty page. An anchor that matches no row makes
  // findIndex return -1, so the list starts again at 0.
  const start = anchor === '0' ? sorted.length : sorted.findIndex(({ id }) => id === anchor) + 1
  // Deleted rows go after the cut, not before, or a deleted anchor could no longer be found.
  const rest = sorted.slice(start).filter(({ deleted }) => !deleted)
  const page = rest.slice(0, page_size)
  // With 12 live rows and pages of 5, the first two pages return the id of their last entry; the
  // third has 2 rows and returns '0'.
  return {
    list: page.map(({ entry }) => entry),
    anchor: rest[page_size] ? page.at(-1)!.id : '0',
    total_count: rows.filter(({ deleted }) => !deleted).length,
  }
}

const newest: Rank<ThreadInfo> = ({ timestamp }) => timestamp
const oldest: Rank<ThreadInfo> = ({ timestamp }) => -timestamp
const mostAnswers: Rank<ThreadInfo> = ({ answers = 0 }) => answers
const mostComments: Rank<ThreadInfo> = ({ comments = 0 }) => comments
const mostLikes: Rank<ThreadInfo> = ({ likes = 0 }) => likes

/** What was written anonymously stands on the page for its author alone. */
function worksOf(uid: string, types: number[], viewer: User): Row<ThreadInfo>[] {
  const isOwn = uid === viewer.uid
  return threads()
    .filter(({ by, more }) => by === uid && types.includes(more?.type ?? DEFAULT) && (isOwn || !more?.anonymity))
    .map((thread) => {
      const entry = threadInfo(thread, viewer)
      // 1 when the author looks at their own question that has answers and whose reward is still
      // open.
      const prompt_set_reward = Number(isOwn && Boolean(entry.answers) && isRewardOpen(thread))
      return { id: thread.id, deleted: thread.deleted, entry: { ...entry, prompt_set_reward } }
    })
}

/**
 * `worksOf` above reads DEFAULT when it is called, after the module has loaded, so this may stand
 * below it.
 */
const { DEFAULT, FEED, VIDEO, ASK, answer } = newThreadType
const LIST = { uid: text, anchor: text, page_size: number, sort: number }

on('cmdMyContentList', { takes: { ...LIST, type: number } }, ({ data, user }) => {
  const works = worksOf(data.uid, data.type === 2 ? [VIDEO] : [DEFAULT, FEED], user)
  // Sort 3 means comments here but answers in the command below, so the two tables can't be
  // shared.
  return pageAfter(works, data, [newest, oldest, mostComments, mostLikes][data.sort - 1])
})

on('cmdMyAskAnswerList', { takes: { ...LIST, type: number } }, ({ data, user }) => {
  const works = worksOf(data.uid, [data.type === 2 ? answer : ASK], user)
  return pageAfter(works, data, [newest, oldest, mostAnswers, mostComments, mostLikes][data.sort - 1])
})

const BOOK_RANKS: Partial<Record<string, Rank<ThreadInfo>>> = { ts: newest, comment: mostComments, like: mostLikes }

on('getMyDiaryBook', { takes: { ...LIST, sort_type: text } }, ({ data, user }) => {
  const books = diaryBooks()
    .filter(({ by }) => by === data.uid)
    .map((book) => ({ id: book.id, deleted: book.deleted, entry: bookInfo(book, user) }))
  const rank = BOOK_RANKS[data.sort_type]
  // Sort 0 turns the order round, so 'ts' then gives the oldest book first. An unknown `sort_type`
  // stays undefined and is refused by `pageAfter`.
  const { total_count, ...page } = pageAfter(books, data, rank && ((book) => (data.sort ? rank(book) : -rank(book))))
  return { ...page, count: total_count }
})

const REPLY_RANKS: Rank<UserReply>[] = [({ ts }) => ts, ({ ts }) => -ts, ({ replies }) => replies, ({ likes }) => likes]

on('cmdMyReplyList', { takes: LIST }, ({ data, user }) =>
  pageAfter(userReplies(data.uid, user.uid), data, REPLY_RANKS[data.sort - 1]),
)
