/*
 * Answers the commands with which users read, write, change, delete and like reviews of apps.
 * Incoming data pass through `changesBy`, which yields either a quick score alone or a full set of
 * scores, text, pictures and cost, and the result is assigned onto the stored review. Changes and
 * deletions first go through `ownReview`, so only the author gets that far. Whatever is sent back
 * is shaped by `reviewInfo`.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { ReviewContent } from '../../src/features/reviews/commands.ts'
import type { AppReview } from '../../src/features/reviews/records.ts'
import { boolean, listOf, number, optional, shaped, text } from '../../src/kit/check.ts'
import { type User, userById } from '../account/users.ts'
import { parameters } from '../core/tables/parameters.ts'
import { existingApp } from '../courses/apps.ts'
import { fail, on } from '../frame/commands.ts'
import { authorInfo, countOf, relations } from '../people/social.ts'
import { moderate, WRITER } from '../publishing/writing.ts'
import { dimensions } from './dimensions.ts'
import { addReview, existingReview, type Review, reviewBy, starOf } from './reviews.ts'

/**
 * Takes `by`, `star` and `deleted` out of the review, so they don't reach the client; the author
 * goes out as `author_info` instead.
 */
function reviewInfo({ by, star, deleted, ...review }: Review, viewer: User): AppReview {
  const { title, pic } = existingApp(review.app_id)
  return {
    ...review,
    app_name: title,
    app_icon: pic,
    author_info: authorInfo(userById(by)!),
    likes: review.likes + countOf('likes', review.id),
    is_like: relations(viewer.uid).likes.has(review.id),
  }
}

function ownReview(id: string, user: User) {
  const review = existingReview(id)
  // A missing or deleted review has already failed in `existingReview`, so this error means that
  // it exists and belongs to someone else.
  return review.by === user.uid ? review : fail(errorCode.ERR_NOT_MY_THING)
}

const ID = { app_reviews_id: text }

on('cmdAppReviewsMy', { takes: { app_id: text } }, ({ data, user }) => {
  const review = reviewBy(user.uid, data.app_id)
  // A user has at most one standing review of an app, so the list holds one entry or none.
  return { list: review ? [reviewInfo(review, user)] : [] }
})

on('cmdAppReviewsDetail', { takes: ID }, ({ data, user }) => reviewInfo(existingReview(data.app_reviews_id), user))

const STARS = [1, 2, 3, 4, 5]
const scores = listOf(shaped({ id: text, name: text, value: number }))
/**
 * Whole and not negative: 0 and 9800 pass, 0.5 and -1 don't.
 */
const fen = (value: unknown): value is number => Number.isInteger(value) && Number(value) >= 0
const CONTENT = {
  star: optional(number),
  score_list: optional(scores),
  content: text,
  pic_list: listOf(text),
  cost: fen,
}

/** Every dimension needs its stars. */
function scoresFrom(given: Review['score_list']) {
  // Goes by the known dimensions, not by what was sent: unknown ids are dropped, the first of two
  // equal ids counts, and a missing one becomes 0, which the next check refuses.
  const score_list = dimensions.map(({ id }) => ({ id, value: given.find((score) => score.id === id)?.value ?? 0 }))
  if (!score_list.every(({ value }) => STARS.includes(value))) fail(errorCode.ERR_MSG_PARAM)
  return { score_list, star: starOf(score_list) }
}

/** What the data change in a review. A quick score leaves all that is written as it is. */
function changesBy({ star = 0, score_list, content, pic_list, cost }: ReviewContent) {
  // A quick score is twice the stars, so 8 passes as 4 stars, while 7 gives 3.5 and fails. A
  // missing star counts as 0 and fails too.
  if (!score_list) return STARS.includes(star / 2) ? { star } : fail(errorCode.ERR_MSG_PARAM)
  if (content.length > parameters.REVIEW_TEXT_MAX_LENGTH || pic_list.length > parameters.REVIEW_MAX_PICTURES)
    fail(errorCode.ERR_MSG_PARAM)
  moderate(content)
  return { ...scoresFrom(score_list), content, pic_list, cost }
}

on('cmdAppReviewsAdd', { ...WRITER, takes: { ...CONTENT, app_id: text } }, ({ data, user }) => {
  const app = existingApp(data.app_id)
  // Worked out before `addReview` runs, so that refused data don't leave an empty review behind.
  const changes = changesBy(data)
  // A second review of the same app overwrites the first and keeps its id.
  const { id } = Object.assign(reviewBy(user.uid, app.id) ?? addReview(user.uid, app.id), changes)
  return { id }
})

on('cmdAppReviewsUpdate', { ...WRITER, takes: { ...CONTENT, ...ID } }, ({ data, user }) => {
  const { id } = Object.assign(ownReview(data.app_reviews_id, user), changesBy(data))
  return { id }
})

on(
  'cmdAppReviewsUpdateScoreAndCost',
  { ...WRITER, takes: { ...ID, score_list: scores, cost: fen } },
  ({ data, user }) => {
    // Text and pictures stay as they are; `star` is worked out again from the new scores.
    Object.assign(ownReview(data.app_reviews_id, user), scoresFrom(data.score_list), { cost: data.cost })
  },
)

on('appReviewsDel', { auth: 2, takes: ID }, ({ data, user }) => {
  // Only a mark: the review no longer counts as standing, and the user can add a new one, which
  // gets a new id.
  ownReview(data.app_reviews_id, user).deleted = true
})

on('cmdAppReviewsLike', { auth: 2, takes: { id: text, is_like: boolean } }, ({ data, user }) => {
  // Ends the command for a missing or deleted review before any like is stored.
  const { id } = existingReview(data.id)
  const { likes } = relations(user.uid)
  if (data.is_like) likes.add(id)
  else likes.delete(id)
})
