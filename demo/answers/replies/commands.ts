/*
 * Lists, adds and deletes the replies under an answer. Replies lie in one flat list and point to
 * what they answer by to_reply_id; the two levels shown are worked out from these links on each
 * request. Deleting marks a reply but keeps it in the list, so that the links through it still
 * lead to the first level.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { replySort } from '../../../src/features/answers/answer/commands.ts'
import type { AnswerReplyInfo } from '../../../src/features/answers/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { parameters } from '../../core/tables/parameters.ts'
import { now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { tellOfReply } from '../../people/notices/causes.ts'
import { countOf, relations } from '../../people/social.ts'
import { moderate, WRITER } from '../../publishing/writing.ts'
import { existingAnswer } from '../questions/records.ts'
import { isAnonymous, replyAuthor } from './authors.ts'
import { allAnswerReplies, liveRepliesUnder, type Reply, repliesUnder, replyIdOf } from './store.ts'

/**
 * A reply of the first level brings this many nested ones along. The others are fetched with its
 * id as target_id.
 */
const NESTED_AT_FIRST = 2

/**
 * Deleted replies are found as well, which rootOf and the deletion command rely on.
 */
const find = (id: string) => allAnswerReplies().find(({ replyId }) => replyId === id)

/**
 * Follows the links upwards until nothing is answered: if C answers B and B answers A, the root of
 * C is A. This ends because a reply can refer only to one that was there before it.
 */
function rootOf(reply: Reply): Reply {
  const answered = find(reply.to_reply_id)
  return answered ? rootOf(answered) : reply
}

/** The tree has two levels: all that follows from a reply of the first stands under it, the newest first. */
const nestedUnder = (root: Reply) =>
  liveRepliesUnder(root.commentId)
    .filter((reply) => reply !== root && rootOf(reply) === root)
    .reverse()

/** The newest first. A deleted one stays while others stand under it. */
const firstLevelOf = (answerId: string) =>
  repliesUnder(answerId)
    .filter((reply) => !reply.to_reply_id && (!reply.deleted || nestedUnder(reply).length))
    .reverse()

const likesOf = ({ replyId, likes }: Reply) => likes + countOf('likes', replyId)

function replyInfo(reply: Reply, viewer: User): AnswerReplyInfo {
  const { replyId, commentId, deleted } = reply
  const { uid, name, portrait, children } = replyAuthor(reply, viewer)
  const answered = find(reply.to_reply_id)
  const nested = nestedUnder(reply)
  // For a nested reply the direct answers count, for one of the first level everything below it.
  // With A, B to A and C to B, A counts 2 and B counts 1.
  const answers = answered ? liveRepliesUnder(commentId).filter(({ to_reply_id }) => to_reply_id === replyId) : nested
  // A deleted reply keeps its place but loses its text. The name of the answered author is looked
  // up without a viewer, so an anonymous author appears as nobody even to themselves. The
  // recursion for reply_list stops after one step, since a nested reply is no root and has nothing
  // nested under it.
  return {
    id: replyId,
    replyId,
    uid,
    user_name: name,
    icon: portrait,
    children,
    anonymity: isAnonymous(reply) ? 1 : 0,
    ref_user_name: answered ? replyAuthor(answered).name : '',
    content: deleted ? '' : reply.contentHtml,
    ts: reply.timestamp,
    is_deleted: deleted ? 1 : 0,
    is_self_like: Number(relations(viewer.uid).likes.has(replyId)),
    like_count: likesOf(reply),
    count_comments: answers.length,
    reply_list: nested.slice(0, NESTED_AT_FIRST).map((one) => replyInfo(one, viewer)),
  }
}

const LIST = { answer_id: text, anchor: text, page_size: number, sort_type: number, target_id: text }

on('cmdAnswerReplyList', { takes: LIST }, ({ data, user }) => {
  // The target is searched on the first level alone, so the id of a nested reply ends with an
  // error. Without a target the first level itself is listed.
  const roots = firstLevelOf(existingAnswer(data.answer_id).id)
  const replies = data.target_id
    ? nestedUnder(roots.find(({ replyId }) => replyId === data.target_id) ?? fail(errorCode.ERR_REPLY_NOT_EXIST))
    : roots
  // Replies with equal likes stay newest first, because the sort is stable. Sorting has to precede
  // the paging, or just one page would be in order.
  if (data.sort_type === replySort.hottest) replies.sort((one, other) => likesOf(other) - likesOf(one))
  const { entries, anchor } = pageOf(replies, data.anchor, data.page_size)
  // total_num counts the level that is listed, without the replies nested below it.
  return { anchor, total_num: replies.length, list: entries.map((reply) => replyInfo(reply, user)) }
})

const NEW_REPLY = { answer_id: text, contentHtml: text, ref_id: text }

on('answerReply', { ...WRITER, takes: NEW_REPLY }, ({ data: { answer_id, contentHtml, ref_id }, user }) => {
  const answer = existingAnswer(answer_id)
  // Spaces alone count as empty, but the length is measured on the text as it was sent.
  if (!contentHtml.trim() || contentHtml.length > parameters.COMMENT_REPLY_MAX_LENGTH)
    fail(errorCode.ERR_REPLY_CONTENT_LEN_LIMIT)
  // Without ref_id the answer itself is addressed. Either way answered has an author to notify,
  // and a deleted reply can no longer be answered.
  const answered = ref_id ? liveRepliesUnder(answer_id).find(({ replyId }) => replyId === ref_id) : answer
  if (!answered) fail(errorCode.ERR_REPLY_NOT_EXIST)
  moderate(contentHtml)
  // The count includes deleted replies, so numbers are not used twice: after three replies, one of
  // them deleted, the next is number 4.
  const replyId = replyIdOf(answer_id, repliesUnder(answer_id).length + 1)
  const place = { replyId, commentId: answer_id, to_reply_id: ref_id }
  // Adding at the end keeps the list in order of time. The newest-first lists depend on this, as
  // they merely reverse it.
  allAnswerReplies().push({ ...place, by: user.uid, contentHtml, timestamp: now(), likes: 0 })
  tellOfReply(answered.by, { by: user.uid, id: replyId })
})

on('cmdDeleteAnswerReply', { auth: 1, takes: { reply_id: text } }, ({ data, user }) => {
  const reply = find(data.reply_id)
  // Deleting twice fails like deleting an unknown reply, and this is checked before ownership.
  if (!reply || reply.deleted) fail(errorCode.ERR_REPLY_NOT_EXIST)
  if (reply.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  reply.deleted = true
})
