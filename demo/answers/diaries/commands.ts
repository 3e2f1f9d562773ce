/*
 * Answers the commands that show, add, edit and delete a diary book. Adding and editing share
 * `filledIn`, which checks the title and picks the fields an author may change. Edits and
 * deletions look up a live book first and then compare its author with the user, before anything
 * is touched.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { type Checked, listOf, number, text, textOrNumber } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { type App, existingApp } from '../../courses/apps.ts'
import { goodsOf } from '../../courses/views.ts'
import { now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { isOnSale } from '../../mall/goods.ts'
import { AGES, moderate, placeOf, WRITER } from '../../publishing/writing.ts'
import { noteRead } from '../../reading/reads.ts'
import { booksBy, diaryBooks, existingBook } from './books.ts'
import { bookDetail, entriesOf } from './views.ts'

on('dirayBookDetail', { takes: { book_id: text } }, ({ data, user }) => {
  const book = existingBook(data.book_id)
  noteRead(book, user)
  return bookDetail(book, user)
})

const FORM = { ...AGES, title: text, cost: number, star: number, tag_area: listOf(textOrNumber) }

/**
 * Partition, app and course are not in the result, so an edit can't change them. `placeOf` wants a
 * circle, which books don't have; '' fills the gap, and `tag_area` is all that is used of its
 * answer.
 */
function filledIn(form: Checked<typeof FORM>) {
  const { title, cost, star, lower_age, upper_age } = form
  moderate(title)
  return { title, cost, star, tag_others: { lower_age, upper_age }, areas: placeOf({ ...form, circle: '' }).tag_area }
}

/** An app with courses on sale needs one of them, and a user keeps one book a course. */
function checkCourse(app: App, course: string, user: User) {
  const onSale = goodsOf(app).filter(isOnSale)
  // Without a course the checks end here: an app with nothing on sale passes, any other is
  // refused.
  if (!course) return onSale.length && fail(errorCode.ERR_CLASS_AVAIABLE)
  if (!onSale.some(({ id }) => id === course)) fail(errorCode.ERR_ITEM_BEEN_REMOVE)
  // `booksBy` skips deleted books, so deleting one frees its course for a new book.
  if (booksBy(user.uid).some((book) => book.course === course)) fail(errorCode.ERR_CLASS_HAVE_DIARY_BOOK)
}

const NEW_BOOK = { ...FORM, app_id: text, class_id: text, tag_dist: number }

on('diaryBookAdd', { ...WRITER, takes: NEW_BOOK }, ({ data, user }) => {
  const { app_id, class_id: course, tag_dist } = data
  checkCourse(existingApp(app_id), course, user)
  // Deleted books stay in the list, so the length never falls and ids don't repeat. After the five
  // seeds comes d105.
  const id = `d${100 + diaryBooks().length}`
  // A negative `tag_dist` is stored as 0.
  const channel = Math.max(tag_dist, 0)
  diaryBooks().unshift({ ...filledIn(data), id, by: user.uid, app_id, course, channel, timestamp: now() })
  return { id }
})

on('diaryBookEdit', { ...WRITER, takes: { ...FORM, id: text } }, ({ data, user }) => {
  const book = existingBook(data.id)
  if (book.by !== user.uid) fail(errorCode.ERR_NOT_MY_THING)
  Object.assign(book, filledIn(data))
})

on('diaryBookDelete', { auth: 1, takes: { id: text } }, ({ data, user }) => {
  const book = existingBook(data.id)
  if (book.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  // Marked, not removed. The entries are threads of their own and would otherwise stay readable by
  // their ids.
  for (const gone of [book, ...entriesOf(book.id)]) gone.deleted = true
})
