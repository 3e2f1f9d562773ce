/*
 * Keeps the floors of each thread, which are the replies to it, and answers the commands that
 * list, add, edit and delete them. A thread's floors are seeded when floorsOf is first asked for
 * them, and from then on the handlers change the stored array and its objects in place. Floors are
 * stored with bare ids for their writer and the floor they answer. floorReply turns them into what
 * a viewer gets, with the author, the viewer's own marks and the quoted floor.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, onOff, text } from '../../src/kit/check.ts'
import { allUsers, isCast, type User, userById } from '../account/users.ts'
import { parameters } from '../core/tables/parameters.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { tellOfReply } from '../people/notices/causes.ts'
import { authorInfo, countOf, relations } from '../people/social.ts'
import { blocks, moderate, WRITER } from '../publishing/writing.ts'
import { blocksOf } from './blocks.ts'
import { comments } from './data/comments.ts'
import { floorSeeds } from './data/floors.ts'
import { existing, lastReplyOf, type Thread } from './threads.ts'

export interface Floor {
  commentId: string
  /** From 1, in the order in which they were written */
  floor: number
  by: string
  contentHtml: string
  timestamp: number
  likes: number
  /** The floor that it answers */
  answers?: string
  deleted?: boolean
}

const floors = kept('floors', () => new Map<string, Floor[]>())

/** The replies to a thread. Those of the demo's parents come with it. */
export function floorsOf(thread: Thread): Floor[] {
  // The caller gets the stored array itself, so a push is kept, while sorting or reversing it
  // would spoil the order of the floors. Work on a copy for that.
  const list = floors().get(thread.id) ?? seedFloors(thread)
  floors().set(thread.id, list)
  return list
}

/** All floors of the thread that a floor's id names */
const floorsAround = (id: string) => floorsOf(existing(/^c-(.*)-/.exec(id)?.[1] ?? ''))

/**
 * The thread is read from the id up to its last dash: c-t1001-11 is looked for among the floors of
 * t1001. Deleted floors are found too.
 */
export const floorById = (id: string): Floor =>
  floorsAround(id).find(({ commentId }) => commentId === id) ?? fail(errorCode.ERR_COMMENT_NOT_EXIST)

/** The floor, unless it was deleted: then the command ends. */
export function existingFloor(id: string): Floor {
  const floor = floorById(id)
  return floor.deleted ? fail(errorCode.ERR_TARGET_DELETED) : floor
}

/**
 * Makes as many floors as the thread's comment count says. The result depends only on the thread,
 * the users and the seed tables, with nothing random.
 */
function seedFloors(thread: Thread): Floor[] {
  const { id, by, comments: count, timestamp } = thread
  // Spreads the floors evenly so that the last one falls on the thread's last reply: 4 floors over
  // a span of 400 come at 100, 200, 300 and 400. With a count of 0 the quotient is useless, but no
  // floor is made that would use it.
  const pause = (lastReplyOf(thread) - timestamp) / count
  // The thread's author is left out, so he replies in his own thread only where a seed names him.
  const parents = allUsers().filter(({ uid }) => isCast(uid) && uid !== by)
  return Array.from({ length: count }, (_, index) => {
    const seed = floorSeeds[id]?.[index + 1] ?? {}
    // Each further round through the comments starts 7 places later, so long threads don't repeat
    // them in the same sequence. With 50 comments, index 50 takes number 57 % 50 = 7.
    const text = seed.text ?? comments[(index + Math.floor(index / comments.length) * 7) % comments.length]!
    // Without a seed, each ninth floor answers an earlier one: index 8, which is floor 9, answers
    // floor 4, with the id ending in 3. As floors count from 1, 0 can stand for no answer.
    const answers = seed.answers ?? (index % 9 === 8 ? index - 4 : 0)
    return {
      commentId: `c-${id}-${index}`,
      floor: index + 1,
      by: seed.by ?? parents[(index * 5 + count) % parents.length]!.uid,
      contentHtml: JSON.stringify(blocksOf({ text })),
      timestamp: timestamp + Math.round((index + 1) * pause),
      likes: seed.likes ?? (index * 13 + count) % 40,
      answers: answers ? `c-${id}-${answers - 1}` : undefined,
      deleted: seed.deleted,
    }
  })
}

/**
 * The stored likes stay as they were seeded; those given in the app are counted apart and added
 * here.
 */
const likesOf = ({ likes, commentId }: Floor) => likes + countOf('likes', commentId)
const byLikes = (one: Floor, other: Floor) => likesOf(other) - likesOf(one)

/** A floor without the one that it quotes */
export function plainFloor(stored: Floor, viewer: User) {
  const { by, answers, deleted, ...floor } = stored
  const { likes, blocked } = relations(viewer.uid)
  return {
    ...floor,
    author_info: authorInfo(userById(by)!),
    likes: likesOf(stored),
    is_like: Number(likes.has(floor.commentId)),
    is_block: Number(blocked.has(by)),
    is_deleted: Number(deleted ?? false),
  }
}

/**
 * Sent when a floor answers nothing, or names a floor that isn't in the thread, so that rel has
 * the same main fields in both cases.
 */
const NO_QUOTE = { content: '', floor: 0, author_info: { uid: '', name: '' }, is_block: 0, is_deleted: 0 }

/**
 * The quoted floor is looked up in the whole thread, not just the page, since it may be on an
 * earlier page. In rel its contentHtml goes by the name of content.
 */
function floorReply(floor: Floor, all: Floor[], viewer: User) {
  const quoted = all.find(({ commentId }) => commentId === floor.answers)
  const { contentHtml: content, ...rel } = quoted ? plainFloor(quoted, viewer) : { ...NO_QUOTE, contentHtml: '' }
  return { ...plainFloor(floor, viewer), rel: { ...rel, content } }
}

/**
 * A floor needs more than this: one with exactly 30 likes is not yet among the best.
 */
const HOT = 30
const MOST_HOT = 3

/** The best floors: they are listed above the others and can't be edited any more. */
const hotOf = (all: Floor[]) =>
  all
    .filter((floor) => !floor.deleted && likesOf(floor) > HOT)
    .sort(byLikes)
    .slice(0, MOST_HOT)

const LIST = {
  thread_id: text,
  anchor: text,
  essence: onOff,
  sort_key: text,
  sort_value: number,
  only_uid: text,
  page_size: number,
}

/** The anchor is the number of pages before the one asked for; the answer's anchor is the number of the page itself. */
on('threadReplyList', { takes: LIST }, ({ data, user }) => {
  const all = floorsOf(existing(data.thread_id))
  // Both branches make a new array, so the sorting and reversing below leave the stored order
  // alone. With essence set, only_uid is not looked at.
  const list = data.essence ? hotOf(all) : all.filter(({ by }) => !data.only_uid || by === data.only_uid)
  if (data.sort_key === 'like_count') list.sort(byLikes)
  else if (data.sort_key === 'floor' && data.sort_value === 1) list.reverse()
  // An empty anchor counts as 0 and gives the first page. With anchor 1 and 20 floors a page, the
  // slice starts at index 20, which is the second page.
  const start = Number(data.anchor) * data.page_size
  const page = list.slice(start, start + data.page_size)
  return {
    anchor: String(Number(data.anchor) + 1),
    list: page.map((floor) => floorReply(floor, all, user)),
    total_num: list.length,
  }
})

const FLOORS_OF_A_VISITOR = parameters.COMMENT_REPLY_MAX_LENGTH

on('cmdH5ThreadCommentList', { takes: { thread_id: text } }, ({ data, user }) => {
  const all = floorsOf(existing(data.thread_id))
  return {
    total_num: all.length,
    info_list: all.slice(0, FLOORS_OF_A_VISITOR).map((floor) => floorReply(floor, all, user)),
  }
})

/**
 * The text is checked before anything is stored, so a refused one leaves no trace.
 */
export function addFloor(threadId: string, user: User, contentHtml: string, answers?: string) {
  moderate(contentHtml)
  const thread = existing(threadId)
  const all = floorsOf(thread)
  // The id and number come from the length of the list. They stay unique because deleting only
  // marks a floor and never takes it out.
  const floor: Floor = {
    commentId: `c-${thread.id}-${all.length}`,
    floor: all.length + 1,
    by: user.uid,
    contentHtml,
    timestamp: now(),
    likes: 0,
    answers,
  }
  all.push(floor)
  // The thread holds its own count and time of the last reply, so both must follow each new floor.
  thread.comments = all.length
  thread.lastReplyAt = floor.timestamp
  const quoted = all.find(({ commentId }) => commentId === answers)
  // An answer to a floor tells that floor's writer as well as the thread's author.
  for (const { by } of quoted ? [thread, quoted] : [thread]) tellOfReply(by, { by: user.uid, id: floor.commentId })
  return floorReply(floor, all, user)
}

const REPLY = { rel_id: text, contentHtml: blocks, thread_id: text }

on('postThreadReply', { ...WRITER, takes: REPLY }, ({ data, user }) => ({
  comment: addFloor(data.thread_id, user, data.contentHtml, data.rel_id),
}))

on('eidtThreadReply', { ...WRITER, takes: { comment_id: text, contentHtml: blocks } }, ({ data, user }) => {
  moderate(data.contentHtml)
  const floor = floorById(data.comment_id)
  if (floor.by !== user.uid) fail(errorCode.ERR_NOT_MY_THING)
  // The comparison is by identity, which works because hotOf hands back the stored floor objects
  // and not copies. The lock follows the likes: a floor that drops out of the best three can be
  // edited again.
  if (hotOf(floorsAround(floor.commentId)).includes(floor)) fail(errorCode.ERR_THREAD_REPLY_ESSENCE_NO_UPDATE)
  floor.contentHtml = data.contentHtml
})

on('DeleteMyComment', { auth: 1, takes: { id: text } }, ({ data, user }) => {
  const floor = floorById(data.id)
  if (floor.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  // The floor stays in the list, so the numbers, ids and quotes of the others still hold.
  floor.deleted = true
})
