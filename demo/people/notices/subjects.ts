import { type Reply, repliesUnder } from '../../answers/replies/store.ts'
import { type Floor, floorsOf } from '../../reading/floors.ts'
import { allRepliesOf } from '../../reading/replies.ts'
import { type Thread, threads } from '../../reading/threads.ts'

/** Something written, with all that it stands under. Any of these may be deleted. */
export interface Subject {
  /** Also a question, an answer or a diary entry */
  thread: Thread
  floor?: Floor
  reply?: Reply
  /** The reply that `reply` answers */
  answered?: Reply
}

/** What an id names. The id of a floor or a reply holds that of what it stands under. */
export function subjectOf(id: string): Subject | undefined {
  const [, letter, parentId] = /^([cr])-(.+)-\d+$/.exec(id) ?? []
  if (!parentId) {
    const thread = threads().find((entry) => entry.id === id)
    return thread && { thread }
  }
  const parent = subjectOf(parentId)
  if (!parent) return undefined
  if (letter === 'c') {
    const floor = floorsOf(parent.thread).find(({ commentId }) => commentId === id)
    return floor && { ...parent, floor }
  }
  const replies = parent.floor ? allRepliesOf(parent.floor) : repliesUnder(parentId)
  const reply = replies.find(({ replyId }) => replyId === id)
  return reply && { ...parent, reply, answered: replies.find(({ replyId }) => replyId === reply.to_reply_id) }
}

/** The thing itself */
export const innermost = ({ thread, floor, reply }: Subject) => reply ?? floor ?? thread
