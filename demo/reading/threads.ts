/*
 * Builds one list of threads from the seeds of many features and answers the commands that list,
 * open and delete them. `existing` finds a single entry by id, `threadsFor` narrows the list to
 * what one viewer wants to see, and `threadInfo` and `threadDetail` turn an entry into its list
 * form or page form, both starting from `common`. These forms are worked out anew for each viewer
 * from the entry and the viewer's relations. Deleting only marks an entry, so code that reads
 * `threads()` directly has to decide for itself whether deleted ones count.
 */
import { eFollowArticleType, newThreadType, STATUS_TRANSCODING, threadItemType } from '../../src/core/content/enums.ts'
import type { ThreadDetail, ThreadInfo, ThreadPage } from '../../src/core/content/records.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import { type User, userById } from '../account/users.ts'
import { essayThreads } from '../activities/essayThreads.ts'
import { answerThreads } from '../answers/data/answers.ts'
import { videoThreads } from '../answers/data/videos.ts'
import { booksBy } from '../answers/diaries/books.ts'
import { poemDiary } from '../answers/diaries/poemDiary.ts'
import { liveRepliesUnder } from '../answers/replies/store.ts'
import { circles } from '../circles/circles.ts'
import { communityThreads } from '../circles/data/communityThreads.ts'
import { appById } from '../courses/apps.ts'
import { DAY, HOUR } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { kept } from '../frame/store.ts'
import { heightThreads } from '../lessons/heightThreads.ts'
import { authorInfo, collectsOf, countOf, relations } from '../people/social.ts'
import { proofWorks } from '../promotion/claims/works.ts'
import { isTranscoding } from '../publishing/videoStore.ts'
import { creatorThreads } from '../wallet/creator/seeds.ts'
import { blocksOf, picturesOf } from './blocks.ts'
import { type Article, articles } from './data/articles.ts'
import { goodsReviews } from './data/goodsReviews.ts'
import { ownArticles } from './data/ownArticles.ts'
import { noteRead } from './reads.ts'

export interface Thread extends Article {
  timestamp: number
  /**
   * When this is missing, `lastReplyOf` estimates the time from the number of comments.
   */
  lastReplyAt?: number
  /** Only its circle, its school and its partition list it. */
  isOffFeed?: boolean
  /**
   * The entry stays in the list, which lets `existing` tell a deleted thread from an id that was
   * never there.
   */
  deleted?: boolean
  /**
   * Spread last in `threadDetail`, so a value given here replaces the default there, such as the
   * ages 0 to 18.
   */
  settings?: Partial<Settings>
}

/** What its author chose besides the text */
type Settings = Pick<ThreadDetail, 'lower_age' | 'upper_age' | 'circle_list' | 'tag_area' | 'tag_content' | 'items'>

/**
 * Compared with the thread's own `likes`, without those that `countOf` adds: 1000 is not enough to
 * be recommended, 1001 is.
 */
const MUCH_LIKED = 1000

export const threads = kept('threads', (): Thread[] => {
  // In seconds, as are all the timestamps derived from it.
  const now = Math.floor(Date.now() / 1000)
  const all: (Article & Pick<Thread, 'settings'>)[] = [...articles, ...ownArticles, ...goodsReviews]
  // A seed without `daysAgo`, or with 0, is dated by its place in the list, 5.3 hours further back
  // for each step. The third has index 2 and lies 0.5 + 10.6 = 11.1 hours back. Inserting a seed
  // therefore shifts the dates of the undated ones after it.
  const dated = all.map(({ daysAgo, ...article }, index) => ({
    ...article,
    timestamp: now - HOUR / 2 - (daysAgo ? daysAgo * DAY : Math.round(index * 5.3 * HOUR)),
  }))
  // Collected before the rest because `answerThreads` is given these threads to work from.
  const written = [...dated, ...communityThreads(now), ...proofWorks(now), ...creatorThreads(now)]
  return [
    ...written,
    ...answerThreads(written, now),
    ...poemDiary(now),
    ...videoThreads(now),
    ...heightThreads(now),
    ...essayThreads(now),
  ]
})

/** Where the seed names no time, a reply came every 25 seconds. */
export const lastReplyOf = ({ lastReplyAt, timestamp, comments }: Thread) => lastReplyAt ?? timestamp + comments * 25

/** The thread, unless it was deleted: then the command ends. */
export function existing(id: string): Thread {
  // A missing id and a deleted thread end in different error codes, so the lookup must not filter
  // out deleted entries.
  const thread = threads().find((entry) => entry.id === id) ?? fail(errorCode.ERR_THREAD_NOT_EXIST)
  return thread.deleted ? fail(errorCode.ERR_TARGET_DELETED) : thread
}

/** All but what the viewer doesn't want to see. */
export function threadsFor(viewer: User): Thread[] {
  // `blocked` holds the uids of authors and `hidden` the ids of single threads, hence the two
  // different tests below.
  const { blocked, hidden } = relations(viewer.uid)
  return threads().filter(({ id, by, deleted }) => !deleted && !blocked.has(by) && !hidden.has(id))
}

/** What the feeds of the home tab choose from, newest first. */
export const feedFor = (viewer: User) => threadsFor(viewer).filter(({ isOffFeed }) => !isOffFeed)

/**
 * Undefined when the thread names no app or `appById` finds none.
 */
const appNameOf = ({ more }: Thread) => appById(more?.app_id ?? '')?.title

/**
 * Takes no viewer, so answers by people the viewer has blocked are counted too.
 */
export const answersTo = (askId: string) => threads().filter(({ deleted, more }) => !deleted && more?.ask_id === askId)

/** An answer has replies in place of floors. */
export const commentsOf = ({ id, comments, more }: Thread) => (more?.ask_id ? liveRepliesUnder(id).length : comments)

/** The question that a thread answers, if it is an answer */
export const questionOf = ({ more }: Thread) =>
  more?.ask_id ? threads().find(({ id }) => id === more.ask_id) : undefined

/** What a question shows of its answers, and an answer of its question */
function askFields(
  thread: Thread,
): Partial<Pick<ThreadInfo, 'answers' | 'title' | 'is_ask_reward' | 'ask_reward_money'>> | undefined {
  // Only a question gets the number of its answers. Any other thread goes on to look for the
  // question it answers, and gets no extra fields if there is none.
  if (thread.more?.type === newThreadType.ASK) return { answers: answersTo(thread.id).length }
  const question = questionOf(thread)
  return (
    question && {
      title: question.title,
      is_ask_reward: question.more?.is_reward,
      ask_reward_money: question.more?.reward_money,
    }
  )
}

/**
 * Has the fields of an author but an empty `uid`, so an anonymous work carries nothing that leads
 * back to its writer.
 */
export const NOBODY = { uid: '', name: 'Velm用户', portrait: 'default', badge: '', fans_num: 0, children: [] }

/** The author as the viewer may know them: who wrote anonymously is known to nobody else. */
export const authorFor = ({ by, more }: Thread, viewer: User) =>
  more?.anonymity && by !== viewer.uid ? NOBODY : authorInfo(userById(by)!)

/**
 * False for an anonymous work even if the viewer follows its author, since the flag would
 * otherwise give a hint of who wrote it.
 */
export const isByFollowed = ({ by, more }: Thread, viewer: User) =>
  !more?.anonymity && relations(viewer.uid).follows.has(by)

/**
 * The order of the spreads matters. `thread.more` comes after the defaults and may replace them,
 * for example the type. `status` and `askFields` come after `more` and win over it, so an answer
 * shows the title of its question instead of its own.
 */
const common = (thread: Thread, viewer: User) => ({
  title: thread.title,
  type: newThreadType.DEFAULT,
  timestamp: thread.timestamp,
  author_info: authorFor(thread, viewer),
  recommend: Number(thread.likes > MUCH_LIKED),
  tag_dist: [thread.channel],
  tag_school: thread.schools ?? [],
  ...thread.more,
  status: isTranscoding(thread.more?.video_id) ? STATUS_TRANSCODING : undefined,
  ...askFields(thread),
  app_name: appNameOf(thread),
})

/**
 * The flags go out as 0 or 1, hence the `Number` around each test. Likes are the seed's number
 * plus what `countOf` gives for this id.
 */
export function threadInfo(thread: Thread, viewer: User) {
  const { likes, collects } = relations(viewer.uid)
  return {
    ...common(thread, viewer),
    threadId: thread.id,
    content_html: JSON.stringify(blocksOf(thread)),
    thumbnails: picturesOf(thread),
    last_reply_ts: lastReplyOf(thread),
    good: Number(thread.good ?? false),
    comments: commentsOf(thread),
    likes: thread.likes + countOf('likes', thread.id),
    collect: collectsOf(thread),
    is_self_like: Number(likes.has(thread.id)),
    is_follow: Number(isByFollowed(thread, viewer)),
    is_collect: Number(collects.has(thread.id)),
    source_type: eFollowArticleType.defaultType,
  } satisfies ThreadInfo
}

/** Nothing for a thread that was deleted since */
function linkTo(id: string) {
  // For a missing or deleted thread the result is an empty array, which `flatMap` in
  // `threadDetail` flattens away, so the list of links has no gaps.
  const linked = threads().find((thread) => thread.id === id && !thread.deleted)
  return linked ? { threadId: id, title: linked.title, type: linked.more?.type ?? newThreadType.DEFAULT } : []
}

/**
 * An item is listed only for an app review that also names its app. If the app has no title to
 * show, the item keeps its id and gets an empty one.
 */
const itemsOf = (thread: Thread) =>
  thread.more?.is_app_review && thread.more.app_id
    ? [{ type: threadItemType.app, item_id: thread.more.app_id, item_title: appNameOf(thread) ?? '' }]
    : []

/**
 * Carries much the same facts as `threadInfo` under other field names, so a change to likes,
 * collects or comments usually belongs in both.
 */
export function threadDetail(thread: Thread, viewer: User) {
  const { likes, collects } = relations(viewer.uid)
  return {
    ...common(thread, viewer),
    contentHtml: JSON.stringify(blocksOf(thread)),
    source: thread.id.startsWith('f') ? '小学生活圈' : '',
    category: thread.channel,
    thread_list: (thread.links ?? []).flatMap(linkTo),
    like_count: thread.likes + countOf('likes', thread.id),
    collect_count: collectsOf(thread),
    comment_count: commentsOf(thread),
    is_like: Number(likes.has(thread.id)),
    is_focus: Number(isByFollowed(thread, viewer)),
    is_collect: Number(collects.has(thread.id)),
    lower_age: 0,
    upper_age: 18,
    circle_list: circles.filter(({ _id }) => _id === thread.circle),
    tag_area: [],
    tag_content: [],
    items: itemsOf(thread),
    activity_id: thread.activity,
    ...thread.settings,
  } satisfies ThreadDetail
}

export function threadList(list: Thread[], anchor: string, viewer: User): ThreadPage {
  // Pages are cut before the conversion, so `threadInfo` runs only for the entries that are sent.
  const page = pageOf(list, anchor)
  return { anchor: page.anchor, threads_list: page.entries.map((thread) => threadInfo(thread, viewer)) }
}

/** How much a user has published, as a profile counts it. Anonymous works count only on their own profile. */
export function workCounts(uid: string, { isOwn = false } = {}) {
  // Unless `isOwn` is set, anonymous works are left out, as a higher count would tell others that
  // this user has written some.
  const own = threads().filter(({ by, deleted, more }) => by === uid && !deleted && (isOwn || !more?.anonymity))
  // A thread without a type counts as a default one, the same fallback that `common` and `linkTo`
  // use.
  const count = (type: number) => own.filter(({ more }) => (more?.type ?? newThreadType.DEFAULT) === type).length
  return {
    count_thread: count(newThreadType.DEFAULT),
    count_video_thread: count(newThreadType.VIDEO),
    count_diary_book: booksBy(uid).length,
    count_answer: count(newThreadType.answer),
  }
}

on('viewCate', { takes: { category: number, anchor: text } }, ({ data, user }) =>
  threadList(
    threadsFor(user).filter(({ channel }) => channel === data.category),
    data.anchor,
    user,
  ),
)

on('viewThread', { takes: { threadId: text } }, ({ data, user }) => {
  // Opening by id ignores the viewer's blocked and hidden sets; those only thin out lists.
  const thread = existing(data.threadId)
  // Comes after `existing`, so a missing or deleted thread is not noted as read.
  noteRead(thread, user)
  return threadDetail(thread, user)
})

on('getViewInfo', { takes: { infoId: text } }, ({ data, user }) => {
  // Only ids that begin with "f" are feed articles here. Any other is refused before the lookup,
  // even if such a thread exists.
  if (!data.infoId.startsWith('f')) fail(errorCode.ERR_FEEDS_NOT_EXIST)
  return threadDetail(existing(data.infoId), user)
})

/** Deletes an entry of the user whose id begins with one of these letters; any other is of the wrong kind. */
export function removeOfKind(letters: string, id: string, user: User) {
  if (!letters.includes(id.charAt(0))) fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // Checked before the owner, so deleting the same thread twice ends in the error for a deleted
  // target.
  const thread = existing(id)
  if (thread.by !== user.uid) fail(errorCode.ERR_INVALID_USER_DELETE)
  // Changes the shared entry itself, so the thread drops out of `threadsFor`, `answersTo` and
  // `workCounts` from the next call on.
  thread.deleted = true
}

on('DeleteMyThread', { auth: 1, takes: { id: text } }, ({ data, user }) => removeOfKind('tf', data.id, user))
