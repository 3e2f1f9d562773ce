import type { UserReply } from '../../../src/features/people/person/commands.ts'
import { floorsOf } from '../../reading/floors.ts'
import { allCommentReplies } from '../../reading/replies.ts'
import { type Thread, threads } from '../../reading/threads.ts'
import { countOf } from '../social.ts'

interface Written {
  replyId: string
  to_reply_id: string
  by: string
  contentHtml: string
  timestamp: number
  likes: number
  deleted?: boolean
}

/** Where a reply stands: under a comment or an answer, on a thread or a question */
interface Place {
  id: string
  deleted?: boolean
  original: Thread
}

function rowOf(reply: Written, all: Written[], place: Place) {
  const { replyId, to_reply_id, contentHtml, timestamp, likes, deleted } = reply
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
  const original = threads().find((thread) => id.startsWith(`c-${thread.id}-`))!
  return { id, original, deleted: floorsOf(original).find(({ commentId }) => commentId === id)?.deleted }
}

/** A user's replies, with the deleted ones. */
export function userReplies(uid: string) {
  const all = allCommentReplies()
  return all.filter(({ by }) => by === uid).map((reply) => rowOf(reply, all, placeOfComment(reply.commentId)))
}
