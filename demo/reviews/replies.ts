/*
 * Keeps the replies under reviews in one list, oldest first, and answers the commands that page
 * through them and add to them. Both commands go through `repliesTo`, which first makes sure that
 * the review still stands. A reply may point to another one under the same review through
 * `to_reply_id`, which is empty if it answers the review itself.
 */
import type { ReplyInfo } from '../../src/core/content/comments/records.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { userById } from '../account/users.ts'
import { parameters } from '../core/tables/parameters.ts'
import { HOUR, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { kept } from '../frame/store.ts'
import { authorInfo, countOf } from '../people/social.ts'
import { moderate, WRITER } from '../publishing/writing.ts'
import { replySeeds } from './data/reviews.ts'
import { existingReview } from './reviews.ts'

interface Reply extends Omit<ReplyInfo, 'author_info'> {
  reviewId: string
  by: string
}

/**
 * Numbers start at 1. Nothing here removes a reply, so the length plus one is free: after the 12
 * seeds the next is "arr13".
 */
const idOf = (number: number) => `arr${number}`

/** The oldest first */
const replies = kept('reviewReplies', () =>
  replySeeds.map(
    ({ by, text, answers }, place): Reply => ({
      ...{ replyId: idOf(place + 1), reviewId: 'ar1', by, contentHtml: text, likes: (place * 5 + 3) % 9 },
      to_reply_id: answers ? idOf(answers) : '',
      timestamp: now() - (replySeeds.length - place) * 9 * HOUR,
    }),
  ),
)

function repliesTo(reviewId: string) {
  const { id } = existingReview(reviewId)
  return replies().filter((reply) => reply.reviewId === id)
}

/**
 * Keeps `by` and `reviewId` back and adds the likes that users have given to the seed's number.
 */
const replyInfo = ({ by, reviewId, likes, ...reply }: Reply): ReplyInfo => ({
  ...reply,
  author_info: authorInfo(userById(by)!),
  likes: likes + countOf('likes', reply.replyId),
})

on('cmdViewCommentReply', { takes: { commentId: text, anchor: text } }, ({ data }) => {
  // Newest first. `filter` has made a new array, so reversing it leaves the stored order alone.
  const all = repliesTo(data.commentId).reverse()
  const { entries, anchor } = pageOf(all, data.anchor)
  // Searched in all replies and not just in this page, since an answered reply is older and may
  // lie on a later page.
  const answered = all.filter(({ replyId }) => entries.some(({ to_reply_id }) => to_reply_id === replyId))
  return { reply_list: entries.map(replyInfo), to_reply_list: answered.map(replyInfo), anchor, reply_count: all.length }
})

const NEW_REPLY = { app_reviews_id: text, contentHtml: text, ref_id: text }

on('cmdReplyReviews', { ...WRITER, takes: NEW_REPLY }, ({ data: { app_reviews_id, contentHtml, ref_id }, user }) => {
  const others = repliesTo(app_reviews_id)
  // An empty `ref_id` means a reply to the review itself. Otherwise the reply must be under this
  // same review.
  if (ref_id && !others.some(({ replyId }) => replyId === ref_id)) fail(errorCode.ERR_REPLY_NOT_EXIST)
  // Blanks alone count as empty, but the limit applies to the text with its blanks.
  if (!contentHtml.trim() || contentHtml.length > parameters.COMMENT_REPLY_MAX_LENGTH)
    fail(errorCode.ERR_REPLY_CONTENT_LEN_LIMIT)
  moderate(contentHtml)
  const place = { replyId: idOf(replies().length + 1), reviewId: app_reviews_id, to_reply_id: ref_id }
  replies().push({ ...place, by: user.uid, contentHtml, timestamp: now(), likes: 0 })
})
