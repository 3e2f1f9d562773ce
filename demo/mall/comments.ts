/*
 * Keeps the buyers' comments on goods and answers the app's requests for comments, likes and
 * reviews. A goods gets its seeded comments when its list is first read, and commentsOf is the way
 * to that list for reading and adding alike. Likes given by users live in their relations, not in
 * the comment, and commentInfo adds them to the seeded figure.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eProductType } from '../../src/features/mall/enums.ts'
import type { GoodsComment } from '../../src/features/mall/reviews/commands.ts'
import { boolean, number, text } from '../../src/kit/check.ts'
import { userById } from '../account/users.ts'
import { HOUR, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { kept } from '../frame/store.ts'
import { countOf, relations } from '../people/social.ts'
import { threadInfo } from '../reading/threads.ts'
import { commentsOfCourses, commentsOfGoods, commentsOfKinds } from './data/comments.ts'
import { goodsById } from './goods.ts'
import { reviewsOf } from './reviews.ts'

// What is said of goods: the comments of their buyers, and the threads that review them.

interface Comment extends Pick<GoodsComment, 'id' | 'time' | 'content' | 'pic' | 'likes'> {
  by: string
  reply?: GoodsComment['reply']
}

/**
 * User ids 10008 to 10022. They must exist as users, since commentInfo reads name and portrait
 * without a check.
 */
const BUYERS = Array.from({ length: 15 }, (_, index) => String(10008 + index))

const comments = kept('goodsComments', () => new Map<string, Comment[]>())

/** Newest first */
export function commentsOf(goodsId: string): Comment[] {
  // Seeds are stored as soon as they are made, so their times stay fixed and added comments last.
  const list = comments().get(goodsId) ?? seedComments(goodsId)
  comments().set(goodsId, list)
  return list
}

function seedComments(goodsId: string): Comment[] {
  const { title, type, ppt } = goodsById(goodsId) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  const ofKind =
    type === eProductType.Course ? commentsOfCourses : commentsOfKinds.find(([words]) => words.test(title))?.[1]
  // Comments written for this very goods win over those of its kind; a goods with neither starts
  // with none.
  const seeds = commentsOfGoods[goodsId] ?? ofKind ?? []
  const photo = (number: number) => ppt[0]!.replace('-1.', `-${number}.`)
  return seeds.map(({ text, pictures = 0, reply, replyHasPicture }, index) => {
    // The first is 5 hours old, the second 46, the third 87, which puts the newest first.
    const time = now() - (5 + index * 41) * HOUR
    return {
      id: `g${goodsId}-${index}`,
      by: BUYERS[(index * 4 + title.length) % BUYERS.length]!,
      time,
      content: text,
      pic: Array.from({ length: pictures }, (_, place) => photo(index + place + 4)),
      likes: (index * 7 + title.length * 3) % 20,
      reply: reply ? { content: reply, pic: replyHasPicture ? photo(1) : '', time: time + HOUR } : undefined,
    }
  })
}

/** A buyer's comment on the goods of an order. Answers its id. */
export function addGoodsComment(goodsId: string, by: string, content: string, pic: string[]) {
  // Reading through commentsOf puts the seeds in place first. Nothing here removes a comment, so
  // the length is a free number: after seeds 0 to 2 comes 3.
  const list = commentsOf(goodsId)
  const id = `g${goodsId}-${list.length}`
  list.unshift({ id, by, time: now(), content, pic, likes: 0 })
  return id
}

function commentInfo({ by, reply, ...comment }: Comment): GoodsComment {
  const { name, portrait } = userById(by)!
  return {
    ...comment,
    uname: name,
    icon: portrait,
    likes: comment.likes + countOf('likes', comment.id),
    is_reply: reply ? 1 : 0,
    reply: reply ?? { content: '', pic: '', time: 0 },
  }
}

const PAGE = { item_id: text, anchor: text, page_size: number }

on('shopCommentList', { takes: PAGE }, ({ data }) => {
  const all = commentsOf(data.item_id)
  const { entries, anchor } = pageOf(all, data.anchor, data.page_size)
  return { total_num: all.length, anchor, list: entries.map(commentInfo) }
})

on('shopCommentLike', { auth: 1, takes: { id: text, is_like: boolean } }, ({ data, user }) => {
  const exists = [...comments().values()].flat().some(({ id }) => id === data.id)
  if (!exists) fail(errorCode.ERR_COMMENT_NOT_EXIST)
  const { likes } = relations(user.uid)
  if (data.is_like) likes.add(data.id)
  else likes.delete(data.id)
})

/** The anchor is the number of pages that the app has, so "0" is the start here and not the end. */
on('getShopReviewList', { takes: PAGE }, ({ data, user }) => {
  const reviews = reviewsOf(data.item_id, user)
  const pages = Number(data.anchor)
  // With a page size of 10, anchor "0" gives the first ten reviews and answers "1". Past the end
  // the list is empty, while the anchor still goes up.
  const page = reviews.slice(pages * data.page_size, (pages + 1) * data.page_size)
  return { anchor: String(pages + 1), list: page.map((review) => threadInfo(review, user)) }
})
