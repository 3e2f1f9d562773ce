/*
 * Checks the rules of diary books and their entries through the commands, on the seeded books:
 * which course a new book may have, who may write, how entries are numbered and dated, and what a
 * deletion takes along. Some cases read `diaryBooks` and `entriesOf` directly, where the commands
 * would show less.
 */
import { expect, it } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { DAY } from '../../frame/clock.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { diaryBooks } from './books.ts'
import { entriesOf } from './views.ts'

const FORM = {
  ...{ title: '闯关日记', class_id: '2031', tag_dist: 13, thumbnails: [] },
  ...{ lower_age: 3, upper_age: 6, cost: 1999, star: 6, tag_area: [0, 0] },
}
const ENTRY = { id: '', title: '第一天', content_html: '[]', pic_list: [], date: 1, is_draft: 0 as const }

// The last column is the expected `retcode`, where 0 means the book was accepted. Course 2032
// belongs to the parent's own d60; 2031 belongs to d40, by another user, and so doesn't stand in
// her way.
it.each([
  ['no course of an app that has some', 'a1', '', errorCode.ERR_CLASS_AVAIABLE],
  ['a course that has left the shelf', 'a1', '2033', errorCode.ERR_ITEM_BEEN_REMOVE],
  ['a course on which she has a book', 'a1', '2032', errorCode.ERR_CLASS_HAVE_DIARY_BOOK],
  ['a course on which only somebody else has one', 'a1', '2031', 0],
  ['an app without courses', 'a5', '', 0],
])('answers a new book with %s', async (_, app_id, class_id, code) => {
  expect((await send('diaryBookAdd', { ...FORM, app_id, class_id }, await signIn(PARENT))).retcode).toBe(code)
})

// The right to write comes from the book's author, not from earlier entries, so it holds for a
// book without any.
it('lets only the author edit a book or write into it, even while it is empty', async () => {
  const stranger = await signIn('13800000003')
  const edit = await send('diaryBookEdit', { ...FORM, id: 'd60', circle: '' }, stranger)
  const entry = await send('diaryAdd', { ...ENTRY, bookid: 'd60' }, stranger)
  expect([edit.retcode, entry.retcode]).toEqual([errorCode.ERR_NOT_MY_THING, errorCode.ERR_NOT_MY_THING])
})

// The form sends a `tag_dist` of 0, but the edit doesn't take that field, so the book stays in 14.
it('keeps the partition through an edit', async () => {
  await send('diaryBookEdit', { ...FORM, tag_dist: 0, id: 'd30', circle: '' }, await signIn(PARENT))
  const { body } = await send('dirayBookDetail', { book_id: 'd30' })
  expect(body).toMatchObject({ title: '闯关日记', star: 6, cost: 1999, tag_dist: [14] })
})

it('numbers the entries by their place, in either order', async () => {
  // `num` counts from the oldest entry even when the newest comes first: of three entries, day 7
  // is number 3. `total_num` is for the whole book, not for the page of two.
  const { body } = await send('diaryList', { book_id: 'd30', anchor: '', page_size: 2, is_desc: 1 })
  expect(body).toMatchObject({
    total_num: 3,
    list: [
      { date: 7, num: 3 },
      { date: 6, num: 2 },
    ],
  })
})

it('has each day of a book written a day after the one before', () => {
  for (const { id } of diaryBooks()) {
    // In a book without entries `first` is undefined, but `later` is empty then, so the loop below
    // never reads it.
    const [first, ...later] = entriesOf(id)
    for (const { more, timestamp } of later) {
      // Entries for day 1 and day 7 have to lie 6 days apart, give or take what the rounding
      // swallows.
      const days = more!.date! - first!.more!.date!
      expect(Math.round((timestamp - first!.timestamp) / DAY), `day ${more!.date} of ${id}`).toBe(days)
    }
  }
})

it('takes the entries along with a deleted book', async () => {
  const token = await signIn(PARENT)
  await send('diaryBookDelete', { id: 'd30' }, token)
  expect((await send('dirayBookDetail', { book_id: 'd30' })).retcode).toBe(errorCode.ERR_DIARY_BOOK_NOT_EXIST)
  expect((await send('diaryAdd', { ...ENTRY, bookid: 'd30' }, token)).retcode).toBe(errorCode.ERR_DIARY_BOOK_NOT_EXIST)
  // An entry answers as deleted, while its book answers as if it didn't exist.
  expect((await send('diaryDetail', { diary_id: 'd1104' })).retcode).toBe(errorCode.ERR_TARGET_DELETED)
})
