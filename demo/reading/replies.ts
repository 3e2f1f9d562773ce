/*
 * Keeps the replies under each floor and answers the commands that list, find, add and delete
 * them. Replies are stored oldest first with the deleted ones among them, seeded when a comment is
 * first asked for, and shown newest first without the deleted ones. The number at the end of a
 * reply's id is its place in the stored list, and both new ids and paging rest on it. Lookup by id
 * also reaches replies kept in another store, chosen by the id's first letter.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { listOf, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { replyAuthor } from '../answers/replies/authors.ts'
import { liveRepliesUnder, type Reply, replyIdOf } from '../answers/replies/store.ts'
import { parameters } from '../core/tables/parameters.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { tellOfReply } from '../people/notices/causes.ts'
import { countOf, relations } from '../people/social.ts'
import { moderate, WRITER } from '../publishing/writing.ts'
import { replySeeds } from './data/replies.ts'
import { existingFloor, type Floor, floorById, floorsOf } from './floors.ts'
import { threads } from './threads.ts'

// The replies under a comment

const replies = kept('replies', () => new Map<string, Reply[]>())

/**
 * The part after the last dash: r-c-t1001-11-14 gives 14.
 */
const numberOf = (replyId: string) => Number(replyId.split('-').at(-1))

/** The oldest first, with the deleted ones */
export function allRepliesOf(comment: Floor): Reply[] {
  // The stored array is handed out, so new replies can be pushed onto it. Comments without seeds
  // get an empty list.
  const list = replies().get(comment.commentId) ?? seedReplies(comment)
  replies().set(comment.commentId, list)
  return list
}

function seedReplies({ commentId, timestamp }: Floor): Reply[] {
  // Replies follow their comment at steps of 10 in time. An empty to_reply_id means that the reply
  // answers the comment itself.
  return (replySeeds[commentId] ?? []).map(({ by, text, answers, deleted }, index) => ({
    replyId: replyIdOf(commentId, index + 1),
    commentId,
    to_reply_id: answers ? replyIdOf(commentId, answers) : '',
    by,
    contentHtml: text,
    timestamp: timestamp + (index + 1) * 10,
    likes: (index * 7 + 5) % 12,
    deleted,
  }))
}

/** The newest first */
export const repliesOf = (comment: Floor) =>
  allRepliesOf(comment)
    .filter(({ deleted }) => !deleted)
    .reverse()

/** The replies under all comments, with the deleted ones */
export function allCommentReplies(): Reply[] {
  // Replies that nobody has asked for yet are not in the map, so the seeded ones are loaded first.
  // The dash after the thread's id keeps t100 from matching the keys of t1001.
  const seeded = threads().filter(({ id }) => Object.keys(replySeeds).some((key) => key.startsWith(`c-${id}-`)))
  for (const comment of seeded.flatMap(floorsOf)) allRepliesOf(comment)
  return [...replies().values()].flat()
}

/**
 * Takes the comment's id from the middle of the reply's: r-c-t1001-11-14 belongs to c-t1001-11. An
 * id of another form gives undefined, and so does a deleted reply under a floor. If the floor
 * itself doesn't exist, floorById ends the command.
 */
function findReply(id: string): Reply | undefined {
  const commentId = /^r-(.*)-/.exec(id)?.[1]
  if (!commentId) return undefined
  const siblings = commentId.startsWith('s') ? liveRepliesUnder(commentId) : repliesOf(floorById(commentId))
  return siblings.find(({ replyId }) => replyId === id)
}

export const replyById = (id: string): Reply => findReply(id) ?? fail(errorCode.ERR_REPLY_NOT_EXIST)

function replyInfo(reply: Reply, viewer: User) {
  const { by, deleted, ...rest } = reply
  const likes = reply.likes + countOf('likes', reply.replyId)
  return { ...rest, author_info: replyAuthor(reply, viewer), likes }
}

const PAGE_SIZE = 10

/** The anchor is the number of the last reply given, so that new and deleted replies shift no page. */
on('commentReplyList', { takes: { commentId: text, anchor: text } }, ({ data, user }) => {
  const { hidden } = relations(user.uid)
  const all = repliesOf(existingFloor(data.commentId))
  // No anchor means no upper limit, so the newest come first. The last page returns 0 as its
  // anchor, and as numbers start from 1, asking with it gives an empty page.
  const before = data.anchor ? Number(data.anchor) : Number.POSITIVE_INFINITY
  // Comparing numbers instead of counting places keeps pages steady: after a page that ended at
  // 14, the next starts at 13 even if 20 was deleted meanwhile.
  const rest = all.filter(({ replyId }) => numberOf(replyId) < before && !hidden.has(replyId))
  const page = rest.slice(0, PAGE_SIZE)
  // The replies that this page answers, looked for among all live ones, as they are often older
  // and so on a later page.
  const answered = all.filter(({ replyId }) => page.some((reply) => reply.to_reply_id === replyId))
  return {
    reply_count: all.length,
    reply_list: page.map((reply) => replyInfo(reply, user)),
    to_reply_list: answered.map((reply) => replyInfo(reply, user)),
    anchor: rest.length > PAGE_SIZE ? String(numberOf(page.at(-1)!.replyId)) : '0',
  }
})

// An id whose reply isn't found adds nothing to the list, so the result can be shorter than the
// request.
on('viewSpecialCommentsReply', { takes: { special_reply_list: listOf(text) } }, ({ data, user }) => ({
  reply_list: data.special_reply_list.flatMap((id) => findReply(id) ?? []).map((reply) => replyInfo(reply, user)),
}))

on('queryReplyById', { takes: { id: text } }, ({ data, user }) => replyInfo(replyById(data.id), user))

const NEW_REPLY = { commentId: text, contentHtml: text, ref_id: text }

on('commentThreadReply', { ...WRITER, takes: NEW_REPLY }, ({ data: { commentId, contentHtml, ref_id }, user }) => {
  const comment = existingFloor(commentId)
  // The deleted ones must be counted too, as the new number is the length plus one. With 24 stored
  // and one deleted, the next is 25; counting only live replies would give 24 a second time.
  const all = allRepliesOf(comment)
  if (!contentHtml.trim() || contentHtml.length > parameters.COMMENT_REPLY_MAX_LENGTH)
    fail(errorCode.ERR_REPLY_CONTENT_LEN_LIMIT)
  // Whoever is answered gets the notice below: the writer of the named reply or, without ref_id,
  // of the comment.
  const answered = ref_id ? all.find(({ replyId }) => replyId === ref_id) : comment
  if (!answered) fail(errorCode.ERR_REPLY_NOT_EXIST)
  // Comes before the push, so that refused text is never stored.
  moderate(contentHtml)
  const replyId = replyIdOf(commentId, all.length + 1)
  const timestamp = now()
  all.push({ replyId, commentId, to_reply_id: ref_id, by: user.uid, contentHtml, timestamp, likes: 0 })
  tellOfReply(answered.by, { by: user.uid, id: replyId })
  return { replyId }
})

on('DeleteMyReply', { auth: 1, takes: { id: text } }, ({ data, user }) => {
  const reply = replyById(data.id)
  if (reply.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  // Only marked, so its number is never given out again. Deleting a floor's reply a second time
  // fails as not existing, since replyById finds only live ones there.
  reply.deleted = true
  return { reply_id: reply.replyId }
})
