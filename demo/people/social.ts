/*
 * Keeps who likes, collects, follows and blocks what, and serves the commands that change or list
 * it. Each user owns one record of sets; fans and totals are not stored but counted by going
 * through the records of all users, so they can't drift from the sets. Changes pass through
 * `turn`, while likes and collects go through `mark` first, which informs the listeners. Lists of
 * users are built by `userList`, which joins public data with the viewer's own follows.
 */
import { sum } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { listOf, number, onOff, text } from '../../src/kit/check.ts'
import { allUsers, isCast, type User, userById } from '../account/users.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { shrinkingPage } from '../frame/paging.ts'
import { keptByUser } from '../frame/store.ts'
import { collectedAtFirst, FOLLOWED_QUESTIONS, READ } from './favourites.ts'
import { tellOfFan } from './notices/causes.ts'
import { newFansOf } from './notices/store.ts'

interface Relations {
  /**
   * Ids of threads, diary books and replies share this set, so an id must be unique across those
   * kinds.
   */
  likes: Set<string>
  collects: Set<string>
  /**
   * A cast member starts out following the other cast members whose uid differs by a multiple of
   * 3, as 10004 does from 10001, plus the ids in READ.
   */
  follows: Set<string>
  /** When each follow was made, in Unix seconds; those that came with the demo have no entry. */
  followedAt: Map<string, number>
  followedQuestions: Set<string>
  blocked: Set<string>
  /** Articles of no interest */
  hidden: Set<string>
}

/** The cast follows each other in three circles of friends. */
const friendsOf = (uid: string) =>
  allUsers()
    .map((user) => user.uid)
    .filter((other) => isCast(uid) && isCast(other) && other !== uid && (Number(uid) - Number(other)) % 3 === 0)

const BLOCKED: Record<string, string[]> = { 10007: ['10006', '10012', '10018'] }

/** What a user likes, collects, follows and blocks, as ids. */
export const relations = keptByUser(
  'relations',
  (uid): Relations => ({
    likes: new Set(),
    collects: new Set(collectedAtFirst(uid)),
    follows: new Set([...friendsOf(uid), ...(READ[uid] ?? [])]),
    followedAt: new Map(),
    followedQuestions: new Set(FOLLOWED_QUESTIONS[uid]),
    blocked: new Set(BLOCKED[uid]),
    hidden: new Set(),
  }),
)

/**
 * Follows are stored on the follower's side, so finding fans means asking each user's record. The
 * result keeps the order of `allUsers`.
 */
export const fansOf = (uid: string) => allUsers().filter((user) => relations(user.uid).follows.has(uid))

/** How many users hold an id in one of their sets. */
export const countOf = (kind: 'likes' | 'collects', id: string) =>
  allUsers().filter((user) => relations(user.uid)[kind].has(id)).length

/** Seeded works begin with collects in proportion to their likes. */
export const collectsOf = (...works: { id: string; likes: number }[]) =>
  sum(works.map(({ id, likes }) => Math.floor(likes / 2) + countOf('collects', id)))

/**
 * Picks fields one by one, so that nothing else of the user record or of the children reaches
 * other people.
 */
export const authorInfo = ({ uid, name, portrait, children }: User) => ({
  uid,
  name,
  portrait,
  badge: '',
  fans_num: fansOf(uid).length,
  children: children.map(({ id, sex, birthday }) => ({ id, sex, birthday })),
})

/**
 * Sets the state instead of flipping it: sending 1 twice leaves the id in once, and sending 0 for
 * an absent id changes nothing.
 */
function turn(ids: Set<string>, id: string, state: 0 | 1) {
  if (state) ids.add(id)
  else ids.delete(id)
  return { cur_state: state }
}

const MARK = { type: number, id: text, operateType: onOff }

type MarkListener = (kind: 'likes' | 'collects', by: string, id: string) => void
/**
 * Filled through `onMarked`, so other modules can react to a mark without being imported here.
 */
const markListeners: MarkListener[] = []

/** Hands `listener` each like and each collect that is made. */
export const onMarked = (listener: MarkListener) => void markListeners.push(listener)

function mark(kind: 'likes' | 'collects', uid: string, id: string, state: 0 | 1) {
  // Listeners run before the set changes, so they can still see whether the mark is new. A
  // repeated like calls them again; taking a like back does not.
  if (state) for (const listener of markListeners) listener(kind, uid, id)
  return turn(relations(uid)[kind], id, state)
}

// `type` is part of the command but is not used: the id alone says what is marked.
on('likeOperate', { auth: 1, takes: MARK }, ({ data, user }) => mark('likes', user.uid, data.id, data.operateType))

on('collectOperate', { auth: 2, takes: MARK }, ({ data, user }) =>
  mark('collects', user.uid, data.id, data.operateType),
)

on('focusUser', { auth: 2, takes: { target_uid: text, operateType: onOff } }, ({ data, user }) => {
  if (!userById(data.target_uid)) fail(errorCode.ERR_USER_NOT_EXIST)
  const { follows, followedAt } = relations(user.uid)
  // Must come before `turn` adds the id. A repeated follow keeps its first time, and a follow
  // after an unfollow gets a new one.
  if (!follows.has(data.target_uid)) followedAt.set(data.target_uid, now())
  if (data.operateType) tellOfFan(data.target_uid, user.uid)
  return turn(follows, data.target_uid, data.operateType)
})

on('setAskFocusState', { auth: 2, takes: { target_id: text, operateType: onOff } }, ({ data, user }) =>
  turn(relations(user.uid).followedQuestions, data.target_id, data.operateType),
)

on('removeBlackList', { auth: 1, takes: { target_uid: text, operate: onOff } }, ({ data, user }) => {
  // Works both ways despite the command's name: 1 puts the user on the list and 0 takes them off.
  turn(relations(user.uid).blocked, data.target_uid, data.operate)
})

/**
 * Ids without a user drop out, so the result can be shorter than the input; the order is kept.
 */
const usersOf = (uids: Iterable<string>) => [...uids].flatMap((uid) => userById(uid) ?? [])

on('getMyRelations', {}, ({ user }) => {
  const { likes, collects, follows, followedQuestions, blocked } = relations(user.uid)
  return {
    like_list: [...likes],
    collect_list: [...collects],
    focus_list: [...follows],
    focus_ask_list: [...followedQuestions].map((target_id) => ({ target_id })),
    black_list: usersOf(blocked).map(({ uid, name, portrait }) => ({ uid, name, portrait })),
  }
})

on('getUserInfos', { takes: { uid_list: listOf(text) } }, ({ data }) => ({
  user_list: usersOf(data.uid_list).map(authorInfo),
}))

/**
 * Date.UTC counts months from zero, so 8 is September. Dividing by 1000 gives seconds, the unit of
 * `followedAt`.
 */
const LONG_AGO = Date.UTC(2024, 8, 1) / 1000

const followedSince = (fan: string, uid: string) => relations(fan).followedAt.get(uid) ?? LONG_AGO

/** A page of users as the viewer knows them. */
function userList(users: User[], anchor: string, viewer: User, since: (uid: string) => number) {
  const page = shrinkingPage(users, anchor)
  // The follows of the viewer, not of the person whose list is shown, decide `is_focused`.
  const { follows } = relations(viewer.uid)
  const user_list = page.entries.map((user) => ({
    ...authorInfo(user),
    timestamp: since(user.uid),
    is_focused: Number(follows.has(user.uid)),
  }))
  return { user_list, anchor: page.anchor }
}

const LIST = { uid: text, anchor: text }

on('getFocusList', { takes: LIST }, ({ data, user }) =>
  userList(usersOf(relations(data.uid).follows), data.anchor, user, (uid) => followedSince(data.uid, uid)),
)

on('getFansList', { takes: LIST }, ({ data, user }) => {
  // `fansOf` returns a fresh array, so reversing it in place disturbs nothing shared.
  const fans = fansOf(data.uid).reverse()
  // Here the listed user is the follower, the other way round from `getFocusList`, so the
  // arguments of `followedSince` swap.
  const page = userList(fans, data.anchor, user, (fan) => followedSince(fan, data.uid))
  return { ...page, prompt_fans_list: data.uid === user.uid ? newFansOf(user.uid) : [] }
})
