import { HOUR, MINUTE, now } from '../../frame/clock.ts'
import { kept } from '../../frame/store.ts'
import { replySeeds } from '../data/replies.ts'

/** A reply under a comment or under an answer */
export interface Reply {
  /** "r", the id of what it stands under and a number from 1 */
  replyId: string
  /** The comment, or the answer */
  commentId: string
  /** '' when it answers no other reply */
  to_reply_id: string
  by: string
  contentHtml: string
  timestamp: number
  likes: number
  deleted?: boolean
}

export const replyIdOf = (commentId: string, number: number) => `r-${commentId}-${number}`

/** How long before each other the last replies to two answers came, and the replies to one */
const PAUSE = 3 * HOUR
const SEED_INTERVAL = 17 * MINUTE

/** The replies under all answers with the deleted ones; those of one answer stand with the oldest first. */
export const allAnswerReplies = kept('answerReplies', () =>
  Object.entries(replySeeds).flatMap(([answerId, seeds], place) =>
    seeds.map(
      ([by, text, answers], index): Reply => ({
        replyId: replyIdOf(answerId, index + 1),
        commentId: answerId,
        to_reply_id: answers ? replyIdOf(answerId, answers) : '',
        by: String(by),
        contentHtml: text,
        timestamp: now() - place * PAUSE - (seeds.length - index) * SEED_INTERVAL,
        likes: text ? (index * 7 + 5) % (answers ? 6 : 31) : 0,
        deleted: !text,
      }),
    ),
  ),
)

/** Of both levels, with the deleted ones */
export const repliesUnder = (answerId: string) => allAnswerReplies().filter(({ commentId }) => commentId === answerId)

export const liveRepliesUnder = (answerId: string) => repliesUnder(answerId).filter(({ deleted }) => !deleted)
