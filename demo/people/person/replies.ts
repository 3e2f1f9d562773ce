/*
 * Collects the replies a user wrote, from the store under comments and the store under answers,
 * and turns them into rows for paging. For each reply the place it stands in is looked up first,
 * since title and deletion flag depend on it. The rows are not sorted here.
 */
import type { UserReply } from '../../../src/features/people/person/commands.ts'
import { isAnonymous } from '../../answers/replies/authors.ts'
import { allAnswerReplies, type Reply } from '../../answers/replies/store.ts'
import { floorsOf } from '../../reading/floors.ts'
import { allCommentReplies } from '../../reading/replies.ts'
import { questionOf, type Thread, threads } from '../../reading/threads.ts'
import { countOf } from '../social.ts'

/** Where a reply stands: under a comment or an answer, on a thread or a question */
interface Place {
  id: string
  deleted?: boolean
  original: Thread
}

/**
 * `all` must be the whole store the reply came from, as the answers to it, by whatever user, are
 * counted there.
 */
function rowOf(reply: Reply, all: Reply[], place: Place) {
  const { replyId, to_reply_id, contentHtml, timestamp, likes, deleted } = reply
  // Losing either the comment or answer, or the thread or question above it, is enough. The
  // reply's own deletion is separate and goes into the row.
  const isGone = place.deleted || place.original.deleted
  const entry: UserReply = {
    replyId,
    to_reply_id,
    comment_id: place.id,
    commentId: place.id,
    original_id: place.original.id,
    original_title: isGone ? '' : place.original.title,
    original_delete: isGone ? 1 : 0,
    content: contentHtml,
    ts: timestamp,
    likes: likes + countOf('likes', replyId),
    replies: all.filter((other) => other.to_reply_id === replyId && !other.deleted).length,
  }
  return { id: replyId, deleted, entry }
}

function placeOfComment(id: string): Place {
  // The closing dash matters: without it, thread t100 would also match the comment id c-t1001-2. A
  // comment's thread must still be in `threads()`, even when deleted.
  const original = threads().find((thread) => id.startsWith(`c-${thread.id}-`))!
  return { id, original, deleted: floorsOf(original).find(({ commentId }) => commentId === id)?.deleted }
}

function placeOfAnswer(id: string): Place {
  // An answer is itself a thread, so its id is looked up directly.
  const answer = threads().find((thread) => thread.id === id)!
  return { id, original: questionOf(answer)!, deleted: answer.deleted }
}

/** A user's replies under comments and under answers, with the deleted ones. Others don't see the anonymous ones. */
export function userReplies(uid: string, viewer = uid) {
  const rowsOf = (all: Reply[], placeOf: (id: string) => Place) =>
    all
      .filter((reply) => reply.by === uid && (uid === viewer || !isAnonymous(reply)))
      .map((reply) => rowOf(reply, all, placeOf(reply.commentId)))
  return [...rowsOf(allCommentReplies(), placeOfComment), ...rowsOf(allAnswerReplies(), placeOfAnswer)]
}
