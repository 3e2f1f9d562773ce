/*
 * Builds the records that the boxes and the centre's previews show from the little that a notice
 * keeps. The id in its facts is looked up when the box is asked for, so a later deletion shows in
 * old notices too. The builders share small helpers that blank the words of a deleted part and
 * turn its mark into 0 or 1. Those that take a viewer pass it on where the answer depends on who
 * is looking, as with anonymous authors.
 */
import { articleClass, ePageArticleType, newThreadType } from '../../../src/core/content/enums.ts'
import type {
  AnswerNotice,
  CollectNotice,
  InviteNotice,
  LikeNotice,
  ReplyNotice,
} from '../../../src/features/people/notices/records.ts'
import { type User, userById } from '../../account/users.ts'
import { diaryBooks } from '../../answers/diaries/books.ts'
import { bookInfo } from '../../answers/diaries/views.ts'
import { replyAuthor } from '../../answers/replies/authors.ts'
import { blocksOf } from '../../reading/blocks.ts'
import { floorsOf } from '../../reading/floors.ts'
import { authorFor, commentsOf, questionOf, type Thread } from '../../reading/threads.ts'
import type { Act } from './store.ts'
import { innermost, type Subject, subjectOf } from './subjects.ts'

// What another user did, as the boxes tell it. Nothing of deleted content goes out but that it is deleted.

interface Told {
  facts: Act
  time: number
  isRead?: boolean
}

/**
 * An unknown uid gives an empty name and portrait instead of failing.
 */
export function briefOf(uid: string) {
  const { name = '', portrait = '' } = userById(uid) ?? {}
  return { uid, name, portrait }
}

/** Content is only ever marked as deleted, so what a notice names is always found. */
function named(id: string): Subject {
  const subject = subjectOf(id)
  if (!subject) throw new Error(`A notice names ${id}, which the demo doesn't have`)
  return subject
}

/**
 * A part that isn't there counts as not deleted, so callers can pass an optional floor or reply.
 */
const flag = (part?: { deleted?: boolean }) => Number(part?.deleted ?? false)
const wordsOf = (part: { contentHtml: string; deleted?: boolean }) => (part.deleted ? '' : part.contentHtml)
const contentOf = (thread: Thread) => (thread.deleted ? '' : JSON.stringify(blocksOf(thread)))
/**
 * A thread without a title is named by its content, so the result may be blocks in JSON.
 */
const titleOf = (thread: Thread) => (thread.deleted ? '' : thread.title || contentOf(thread))

/** What of the viewer's own a reply or a floor answers, if not the thread or the comment above it */
function quotedBy({ thread, floor, reply, answered }: Subject, viewer: User): ReplyNotice['rel'] {
  // An answered reply is quoted whoever wrote it, while a floor's quotation below counts only if
  // it is the viewer's own.
  if (answered) return { id: answered.replyId, content: wordsOf(answered), is_deleted: flag(answered) }
  // A reply that answers no other reply quotes nothing: what it stands under is already in
  // `commendTitle`.
  const quoted = reply ? undefined : floorsOf(thread).find(({ commentId }) => commentId === floor?.answers)
  if (quoted?.by === viewer.uid) return { id: quoted.commentId, content: wordsOf(quoted), is_deleted: flag(quoted) }
}

export function replyNotice({ facts: { by, id }, time }: Told, viewer: User): ReplyNotice {
  const subject = named(id)
  const { thread, floor, reply } = subject
  const question = questionOf(thread)
  // A reply straight under an answer has no floor, so the answer's own content stands above it.
  const aboveReply = floor ? wordsOf(floor) : contentOf(thread)
  // A reply under a deleted floor counts as deleted too, and its words are held back with it.
  const isGone = flag(floor) || flag(reply)
  // Replies get their author through `replyAuthor`, which knows the viewer; a floor is told with
  // its writer's plain name.
  const { uid, name, portrait } = reply ? replyAuthor(reply, viewer) : briefOf(by)
  return {
    id,
    author_info: { uid, name, portrait },
    contentHtml: isGone || thread.deleted ? '' : (innermost(subject).contentHtml ?? ''),
    timestamp: time,
    thread_title: reply ? '' : titleOf(thread),
    commendTitle: reply ? aboveReply : '',
    rel: quotedBy(subject, viewer),
    thread_is_deleted: flag(thread),
    comment_is_deleted: isGone,
    thread_type: question ? ePageArticleType.Ask : (thread.more?.type ?? newThreadType.DEFAULT),
    threadId: (question ?? thread).id,
    commendId: reply?.commentId ?? '',
    refpleyId: reply?.to_reply_id ?? '',
    original_id: thread.id,
    thread_bookid: thread.more?.diarybook_id ?? '',
    floor: floor?.floor ?? 0,
  }
}

/** By the first letter of an id: the class of the content, of a comment under it, and of a reply */
const CLASSES: Record<string, number[]> = {
  t: [articleClass.thread, articleClass.threadComment, articleClass.commentReply],
  f: [articleClass.info, articleClass.infoComment, articleClass.infoCommentReply],
  d: [articleClass.diary, articleClass.diaryComment, articleClass.diaryCommentReply],
  s: [articleClass.answer, articleClass.threadComment, articleClass.commentReply],
}

export function likeNotice({ facts: { by, id }, time }: Told): LikeNotice {
  const subject = named(id)
  const { thread, floor, reply } = subject
  // The depth picks the place in `CLASSES`, and the letter comes from the thread, since the id
  // itself may start with c or r. For `r-c-t1001-11-1` that is t and 2, a `commentReply`;
  // `r-s1630-1` has no floor but is at depth 2 as well.
  const depth = reply ? 2 : floor ? 1 : 0
  return {
    ...briefOf(by),
    id,
    type: CLASSES[thread.id.charAt(0)]?.[depth] ?? articleClass.threadComment,
    timestamp: time,
    ...(depth ? { threadId: thread.id, threadType: Number(thread.id.startsWith('t')), floor: floor?.floor } : {}),
    threadId_delete: flag(thread),
    commendId_delete: flag(floor),
    id_delete: flag(innermost(subject)),
  }
}

export function collectNotice({ facts: { by, id }, time }: Told, viewer: User): CollectNotice {
  // `threadId` and `param3` are defaults that hold for a diary book; a thread overrides them
  // below.
  const common = { id, threadId: id, user_info: briefOf(by), time, param3: 0, tag_content: [] }
  // Books have to be tried first: `subjectOf` searches only threads and what stands under them, so
  // `named` would throw on the id of a book.
  const book = diaryBooks().find((entry) => entry.id === id)
  if (book) {
    const title = book.deleted ? '' : book.title
    const { comments = 0 } = bookInfo(book, viewer)
    return { ...common, title, param2: ePageArticleType.DiaryBook, tag_dist: [book.channel], comments }
  }
  const { thread } = named(id)
  // A collected answer is shown under its question, with that one's id and title, while `id` stays
  // the answer's.
  const question = questionOf(thread)
  return {
    ...common,
    threadId: (question ?? thread).id,
    title: thread.deleted ? '' : (question ?? thread).title,
    param2: question ? ePageArticleType.Answer : ePageArticleType.ThreadArticle,
    param3: thread.more?.type ?? newThreadType.DEFAULT,
    tag_dist: [thread.channel],
    comments: commentsOf(thread),
  }
}

export function answerNotice({ facts, time }: Told, viewer: User): AnswerNotice {
  const { thread: answer } = named(facts.id)
  // The title and the reward belong to the question; the answer only steps in if it has none.
  const { id: ask_id, title, more } = questionOf(answer) ?? answer
  const { uid, name, portrait } = authorFor(answer, viewer)
  // A question without a reward gives 0 here and so 0 for `is_reward`.
  const reward_money = more?.reward_money ?? 0
  const author_info = { uid, name, portrait }
  return {
    ask_id,
    title,
    is_reward: Number(reward_money > 0),
    reward_money,
    contentHtml: contentOf(answer),
    author_info,
    time,
  }
}

/** An anonymous asker stays unnamed in her invitations too. */
export function inviteNotice({ facts: { by, id }, time, isRead }: Told, viewer: User): InviteNotice {
  const { thread } = named(id)
  // Only the asker herself can be anonymous here, so anybody else who invites is named through
  // `briefOf`.
  const { uid, name, portrait } = by === thread.by ? authorFor(thread, viewer) : briefOf(by)
  const inviter = { invite_uid: uid, invite_name: name, invite_portrait: portrait }
  // `check_status` stays 0 until the notice is marked as read, and then turns to 1.
  return { ...inviter, ask_id: id, title: thread.title, ts: time, check_status: Number(isRead ?? false) }
}
