/*
 * Turns the forms of the app's editors into published or saved threads. Every command here checks
 * the lengths first, then builds settings and, for ratings and videos, the more fields, and hands
 * the result to publish or save, which moderate the words before they touch the shared list of
 * threads. A failing check therefore leaves no half-written thread. The tables of checks are
 * spread into one another, so a change to THREAD reaches new posts, reviews and saves alike.
 */
import { newThreadType, threadItemType } from '../../src/core/content/enums.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { listOf, number, optional, text, textOrNumber } from '../../src/kit/check.ts'
import { parameters } from '../core/tables/parameters.ts'
import { appById } from '../courses/apps.ts'
import { fail, on } from '../frame/commands.ts'
import { goodsById } from '../mall/goods.ts'
import { blocksOf } from '../reading/blocks.ts'
import { type Thread, threads } from '../reading/threads.ts'
import { belongsTo, hasArrived } from './videoStore.ts'
import { AGES, anything, CONTENT, channelOf, PLACE, placeOf, publish, save, WRITER } from './writing.ts'

const THREAD = { ...CONTENT, title: text, category: number, thread_list: listOf(text) }
const RATING = { cost: number, star: textOrNumber }

/**
 * Both bounds of the title are allowed. The text is counted over its t_0 blocks alone, so
 * headings, quotations and lists add nothing; paragraphs of 30 and 40 characters count as 70,
 * joined without a separator. An empty contentHtml becomes one empty paragraph and counts 0.
 */
function checkLengths({ title, contentHtml }: { title: string; contentHtml: string }) {
  const { TITLE_MIN_LENGTH, TITLE_MAX_LENGTH, THREAD_TEXT_MAX_LENGTH } = parameters
  if (title.length < TITLE_MIN_LENGTH || title.length > TITLE_MAX_LENGTH) fail(errorCode.ERR_THREAD_TITLE_LEN_LIMIT)
  const texts = blocksOf({ text: '', contentHtml }).filter(({ type }) => type === 't_0')
  if (texts.map(({ content }) => content).join('').length > THREAD_TEXT_MAX_LENGTH)
    fail(errorCode.ERR_THREAD_CONTENT_LEN_LIMIT)
}

const published = ({ id, timestamp }: Thread) => ({ threadId: id, timestamp })

/** The apps and goods with these ids */
const itemsOf = (ids: string[]) =>
  ids.map((item_id) => {
    const app = appById(item_id)
    // An id that is no app is taken for goods. If the goods are unknown too, the item stays in the
    // list with an empty title.
    const item_title = (app ?? goodsById(item_id))?.title ?? ''
    return { type: app ? threadItemType.app : threadItemType.goods, item_id, item_title }
  })

/** What its author thinks of the circle's app. Cards show it once there are stars. */
function ratingOf(items: ReturnType<typeof itemsOf>, star: string | number, cost: number): Thread['more'] {
  // The first app among the items is the one rated; without an app nothing is added. A star of '8'
  // gives is_app_review 1 and star 8, while 0 keeps the app and the cost but does not count as a
  // review.
  const app = items.find(({ type }) => type === threadItemType.app)
  if (!app) return {}
  const is_app_review = Number(star) > 0 ? 1 : 0
  return { is_app_review, app_id: app.item_id, star: Number(star), cost }
}

const NEW_THREAD = { ...THREAD, ...PLACE, ...RATING, tag_content: listOf(anything), item_ids: listOf(text) }

on('post', { ...WRITER, takes: { ...NEW_THREAD, activity_id: optional(text) } }, ({ data, user }) => {
  checkLengths(data)
  if (data.item_ids.some((id) => appById(id)?.isWithdrawn)) fail(errorCode.ERR_THREAD_INSERT_INFO_NOT_SALE)
  const items = itemsOf(data.item_ids)
  const more = ratingOf(items, data.star, data.cost)
  // One user may hold one starred review per app. Deleted reviews and posts with star 0 are left
  // out, so they do not block a new one.
  const ownReviews = threads().filter(({ by, deleted, more }) => by === user.uid && !deleted && more?.is_app_review)
  if (more?.is_app_review && ownReviews.some((review) => review.more?.app_id === more.app_id))
    fail(errorCode.ERR_HAVE_APP_REVIEWS)
  const { title, contentHtml, tag_content, circle, activity_id: activity } = data
  const settings = { ...placeOf(data), tag_content, items }
  return published(publish('t', user, { title, contentHtml, channel: channelOf(circle), activity, settings, more }))
})

const REVIEW = { ...THREAD, ...AGES, cost: number, type: number, item_id: listOf(text) }

on('shopPostReview', { ...WRITER, takes: { ...REVIEW, thread_id: text } }, ({ data, user }) => {
  checkLengths(data)
  const { title, contentHtml, lower_age, upper_age, item_id } = data
  const settings = { lower_age, upper_age, items: itemsOf(item_id) }
  return published(publish('t', user, { title, contentHtml, settings }))
})

const VIDEO = { title: text, cover: text, video_id: text, category: number, ...PLACE }

function videoFields(uid: string, cover = '', video_id = '') {
  // Arrival is tested before ownership, so an upload still waiting for its file answers
  // ERR_TARGET_NOT_EXISTS even to a stranger. A left-out video_id becomes '' and ends here as
  // well.
  if (!hasArrived(video_id)) fail(errorCode.ERR_TARGET_NOT_EXISTS)
  if (!belongsTo(video_id, uid)) fail(errorCode.ERR_NOT_MY_THING)
  return { type: newThreadType.VIDEO, cover, video_id }
}

on('postVideoThread', { ...WRITER, takes: VIDEO }, ({ data, user }) => {
  const { title, cover, video_id, circle } = data
  checkLengths({ title, contentHtml: '' })
  const more = videoFields(user.uid, cover, video_id)
  return published(publish('t', user, { title, channel: channelOf(circle), settings: placeOf(data), more }))
})

const SAVED_THREAD = {
  ...REVIEW,
  thread_id: text,
  // A review has none of these, and only a video has the last two.
  circle: optional(text),
  tag_area: optional(listOf(textOrNumber)),
  star: optional(textOrNumber),
  cover: optional(text),
  video_id: optional(text),
}

/** The thread stays in its partition, whatever category comes with it. */
on('cdmAuthorThreadSave', { ...WRITER, takes: SAVED_THREAD }, ({ data, user }) => {
  const { thread_id, title, contentHtml, lower_age, upper_age, circle, tag_area, item_id, cover, video_id } = data
  checkLengths(data)
  // A save without circle or tag_area is a review: it changes the ages and items, while save keeps
  // the other settings as they were.
  if (circle === undefined || tag_area === undefined) {
    save(thread_id, user, { title, contentHtml, settings: { lower_age, upper_age, items: itemsOf(item_id) } })
  } else if (data.type === newThreadType.VIDEO) {
    const more = videoFields(user.uid, cover, video_id)
    save(thread_id, user, { title, more, settings: placeOf({ lower_age, upper_age, circle, tag_area }) })
  } else {
    const items = itemsOf(item_id)
    const settings = { ...placeOf({ lower_age, upper_age, circle, tag_area }), items }
    // more is replaced as a whole, so a save without stars turns is_app_review to 0, or drops the
    // rating if no app is among the items.
    save(thread_id, user, { title, contentHtml, settings, more: ratingOf(items, data.star ?? 0, data.cost) })
  }
  return { threadId: thread_id }
})
