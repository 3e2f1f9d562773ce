/*
 * Answers the commands for the entries of a diary book, which are stored as threads of the type
 * DIARY with the book's id and the day in `more`. Adding and editing go through `entryOf`, which
 * checks the book, its author and the day before anything is written. Reading goes through the
 * general thread functions, and the result is then renamed to what diaries use.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { type Checked, listOf, number, onOff, optional, text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { collectsOf, relations } from '../../people/social.ts'
import { blocks, publish, save, thumbnail, WRITER } from '../../publishing/writing.ts'
import { noteRead } from '../../reading/reads.ts'
import { existing, removeOfKind, threadDetail, threadInfo } from '../../reading/threads.ts'
import { existingBook } from './books.ts'
import { entriesOf, listedEntries } from './views.ts'

const ENTRY = {
  id: text,
  title: text,
  content_html: blocks,
  pic_list: listOf(thumbnail),
  bookid: text,
  date: number,
  is_draft: onOff,
}

/**
 * Turns the form into what `publish` and `save` take. The book must be live and the user's own.
 * `app_id` is copied from the book and not taken from the form.
 */
function entryOf(written: Checked<typeof ENTRY>, user: User) {
  const { id, title, content_html: contentHtml, bookid: diarybook_id, date } = written
  const { by, app_id } = existingBook(diarybook_id)
  if (by !== user.uid) fail(errorCode.ERR_NOT_MY_THING)
  // A book holds one entry a day. The entry's own id is left out of the search; otherwise an edit
  // that keeps its date would collide with itself.
  const isTaken = entriesOf(diarybook_id).some((entry) => entry.id !== id && entry.more?.date === date)
  if (isTaken) fail(errorCode.ERR_HAVE_DIARY_DATE)
  return { title, contentHtml, more: { type: newThreadType.DIARY, diarybook_id, date, app_id } }
}

on('diaryAdd', { ...WRITER, takes: ENTRY }, ({ data, user }) => {
  publish('d', user, entryOf(data, user))
})

on('diaryEdit', { ...WRITER, takes: ENTRY }, ({ data, user }) => {
  save(data.id, user, entryOf(data, user))
})

on('dirayDelete', { auth: 1, takes: { id: text } }, ({ data, user }) => removeOfKind('d', data.id, user))

const VIEW = { diary_id: text, circle_id: optional(text), is_desc: optional(number) }

on('diaryDetail', { takes: VIEW }, ({ data, user }) => {
  const diary = existing(data.diary_id)
  noteRead(diary, user)
  const detail = threadDetail(diary, user)
  // Takes out the fields that go by another name in the answer: `like_count` becomes `likes`,
  // `comment_count` becomes `comments`. The book's id goes out twice, as `diarybook_id` and
  // `book_id`.
  const { contentHtml: content_html, like_count: likes, comment_count: comments, diarybook_id = '', ...entry } = detail
  return {
    ...entry,
    content_html,
    likes,
    comments,
    diarybook_id,
    book_id: diarybook_id,
    date: entry.date ?? 0,
    // One collects the whole book.
    collect_count: collectsOf({ id: diarybook_id, likes: 0 }, ...entriesOf(diarybook_id)),
    is_fav: Number(relations(user.uid).collects.has(diarybook_id)),
    circle: entry.circle_list[0]?.title ?? '',
  }
})

const LIST = { book_id: text, anchor: text, page_size: number, is_desc: optional(number) }

on('diaryList', { takes: LIST }, ({ data, user }) => {
  const entries = listedEntries(existingBook(data.book_id), user)
  // Entries come oldest first and already carry their number, so turning them round changes the
  // order but not `num`. It has to happen before the page is cut, or the newest page would hold
  // the oldest entries. A missing `is_desc` becomes NaN and leaves the order as it is.
  const page = pageOf(Number(data.is_desc) ? entries.reverse() : entries, data.anchor, data.page_size)
  return { anchor: page.anchor, list: page.entries, total_num: entries.length }
})

/** The other entries of the book */
on('cmdH5DiaryRecommendList', { takes: { thread_id: text } }, ({ data, user }) => {
  const { id, more } = existing(data.thread_id)
  // The entry being read is left out, so a book with a single entry gives an empty list.
  const others = entriesOf(more?.diarybook_id ?? '').filter((other) => other.id !== id)
  return { info_list: others.map((entry) => threadInfo(entry, user)) }
})
