/*
 * Answers the two commands behind promoting a goods: a search through the diary books and reviews
 * related to it, and the poster of one such page. What the viewer may earn decides the first
 * answer, since without an income range no related pages are gathered. Both kinds of page are cut
 * to one shape, so that a single list can be filtered by title and paged.
 */
import { sumOf } from '../../src/core/format/numbers.ts'
import { number, text } from '../../src/kit/check.ts'
import { type User, userById } from '../account/users.ts'
import { existingBook } from '../answers/diaries/books.ts'
import { requireMember } from '../distributor/members.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { goodsById } from '../mall/goods.ts'
import { booksOf, reviewsOf } from '../mall/reviews.ts'
import { detailOf } from '../mall/views.ts'
import { authorInfo } from '../people/social.ts'
import { moderate } from '../publishing/writing.ts'
import { existing, threadInfo } from '../reading/threads.ts'

const BY_COUPON = 2
const ARTICLE = 1
const DIARY = 2

function relatedEntries(goodsId: string, viewer: User) {
  // The figures of a book are gathered from its days: two days with 3 and 4 likes give a
  // `like_num` of 7, and the pictures of all days run on in one list.
  const books = booksOf(goodsId, viewer).map(({ id, title, by, entries }) => {
    const days = entries.map((entry) => threadInfo(entry, viewer))
    return {
      ...{ id, title, type: DIARY, content: '' },
      author_info: authorInfo(userById(by)!),
      pic_list: days.flatMap(({ thumbnails }) => thumbnails),
      comment_num: sumOf(days, ({ comments }) => comments),
      like_num: sumOf(days, ({ likes }) => likes),
    }
  })
  const reviews = reviewsOf(goodsId, viewer).map((review) => {
    const { threadId: id, title, author_info, content_html: content, ...info } = threadInfo(review, viewer)
    const counts = { comment_num: info.comments, like_num: info.likes }
    return { id, title, type: ARTICLE, content, author_info, pic_list: info.thumbnails, ...counts }
  })
  return [...books, ...reviews]
}

const takes = { item_id: text, keyword: text, anchor: text, page_size: number }

/** Every goods page asks, so it refuses nobody: others than distributors are told of no commission and no entries. */
on('marketPromotionDetail', { takes }, ({ data, user }) => {
  moderate(data.keyword)
  const goods = goodsById(data.item_id)
  const income_range = goods && detailOf(goods, user).dis_income
  // The top of the range: [300, 500] gives 500. The 0 is for a missing range, where Math.max would
  // otherwise return -Infinity.
  const earning = Math.max(0, ...(income_range ?? []))
  const related = income_range ? relatedEntries(data.item_id, user) : []
  // An empty keyword is contained in every title and so keeps the full list. The filter has to
  // come before the paging, or a page could hold fewer matches than asked for while more follow.
  const found = related.filter(({ title }) => title.includes(data.keyword))
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  return { type: BY_COUPON, earning, income_range, anchor, list: entries.map((entry) => ({ ...entry, earning })) }
})

on('cmdGetArticlePosterDetail', { takes: { page_id: text, page_type: number } }, ({ data, user }) => {
  requireMember(user)
  if (data.page_type === DIARY) {
    const { title, by } = existingBook(data.page_id)
    return { title, content: '', author_info: authorInfo(userById(by)!) }
  }
  const { title, content_html: content, author_info } = threadInfo(existing(data.page_id), user)
  return { title, content, author_info }
})
