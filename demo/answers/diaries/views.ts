/*
 * Turns a diary book and its entries into the records the client reads: the detail, the list of
 * entries and the card. The entries are looked up among the threads by diarybook_id without the
 * deleted ones, so a deleted entry disappears from the pictures and totals as well. The lookup
 * sorts a filtered copy, which leaves the shared thread list in its order. The viewer is passed
 * along for the marks that differ from person to person.
 */
import type { DiaryBookInfo, DiaryInfo } from '../../../src/core/content/diaries/records.ts'
import { eFollowArticleType, newThreadType } from '../../../src/core/content/enums.ts'
import type { ThreadInfo } from '../../../src/core/content/records.ts'
import { sumOf } from '../../../src/core/format/numbers.ts'
import { type User, userById } from '../../account/users.ts'
import { existingApp } from '../../courses/apps.ts'
import { gradeOf } from '../../courses/grades.ts'
import { circleOf } from '../../courses/views.ts'
import { authorInfo, countOf, relations } from '../../people/social.ts'
import { picturesOf } from '../../reading/blocks.ts'
import { type Thread, threadInfo, threads } from '../../reading/threads.ts'
import type { Book } from './books.ts'

/** The entries of a diary book, the first day first. */
export const entriesOf = (book_id: string) =>
  threads()
    .filter(({ deleted, more }) => !deleted && more?.diarybook_id === book_id)
    .sort((a, b) => (a.more?.date ?? 0) - (b.more?.date ?? 0))

/**
 * Pictures come as plain addresses or as finished objects. Wrapping the strings gives them a
 * common shape, from which bookDetail can read url.
 */
const thumbnailsOf = (entry: Thread): DiaryInfo['thumbnails'] =>
  picturesOf(entry).map((picture) => (typeof picture === 'string' ? { type: 'image', url: picture } : picture))

export function bookDetail(book: Book, viewer: User): DiaryBookInfo {
  const { id, by, title, app_id, cost, star, tag_others, areas } = book
  const app = existingApp(app_id)
  // The two sets hold different ids: collects is asked for the book, follows for the uid of its
  // author.
  const { collects, follows } = relations(viewer.uid)
  // Flags go out as 0 or 1 rather than as booleans. The pictures are gathered day by day without a
  // limit, unlike the three on the card.
  return {
    ...{ title, app_id, cost, star, tag_others, areas },
    author_info: { ...authorInfo(userById(by)!), cost, score: star },
    app_info: { name: app.title, grade_final: gradeOf(app) },
    pic_list: entriesOf(id).flatMap((entry) => thumbnailsOf(entry).map(({ url }) => url)),
    is_fav: Number(collects.has(id)),
    is_focus: Number(follows.has(by)),
    recommend: Number(book.isRecommended ?? false),
    circle_list: [circleOf(app)._id],
    tag_dist: [book.channel],
  }
}

/** All entries as the book lists them, the first day first. */
export const listedEntries = (book: Book, viewer: User) =>
  entriesOf(book.id).map((entry, place): DiaryInfo => {
    const { title, content_html, comments, likes } = threadInfo(entry, viewer)
    // The date is the stored day, while num counts the entries that remain. With day 2 deleted,
    // the entry of day 3 has date 3 and num 2.
    return {
      ...{ id: entry.id, date: entry.more?.date ?? 0, num: place + 1, title, content_html, comments, likes },
      thumbnails: thumbnailsOf(entry),
      app_name: { name: existingApp(book.app_id).title },
    }
  })

/** The book as a card of a list, with the likes and comments of its entries. */
export function bookInfo(book: Book, viewer: User): ThreadInfo {
  const { id, by, title, app_id, cost, star, timestamp } = book
  const entries = entriesOf(id).map((entry) => threadInfo(entry, viewer))
  const { likes, collects } = relations(viewer.uid)
  // The text comes from the last day and the thumbnails from the first ones. Likes of the book are
  // added to those of its entries: 2 of its own and entries with 5 and 7 make 14. Comments come
  // from the entries alone. A book without entries has no content_html.
  return {
    ...{ threadId: id, type: newThreadType.DIARY, title, app_id, cost, star, timestamp },
    app_name: existingApp(app_id).title,
    author_info: authorInfo(userById(by)!),
    content_html: entries.at(-1)?.content_html,
    thumbnails: entries.flatMap(({ thumbnails }) => thumbnails).slice(0, 3),
    comments: sumOf(entries, (entry) => entry.comments),
    likes: countOf('likes', id) + sumOf(entries, (entry) => entry.likes),
    is_self_like: Number(likes.has(id)),
    is_collect: Number(collects.has(id)),
    tag_dist: [book.channel],
    source_type: eFollowArticleType.defaultType,
  }
}
