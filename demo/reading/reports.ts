import { eOperationType } from '../../src/core/content/enums.ts'
import { number, text } from '../../src/kit/check.ts'
import { userById } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { relations } from '../people/social.ts'
import { floorById } from './floors.ts'
import { replyById } from './replies.ts'
import { existing } from './threads.ts'

/** Who is behind the id of a user, a thread, a floor or a reply. */
function authorOf(id: string): string {
  if (userById(id)) return id
  if (id.startsWith('r')) return replyById(id).by
  return (id.startsWith('c') ? floorById(id) : existing(id)).by
}

const REPORT = { type: number, id: text, operateType: number, operateSubType: number, otherReason: text }

/** The demo has no moderators: what a user reports leaves that user's lists, as what they dislike does. */
on('reportViolation', { takes: REPORT }, ({ data, user }) => {
  const { blocked, hidden } = relations(user.uid)
  if (data.operateType === eOperationType.pullBlack) blocked.add(authorOf(data.id))
  else hidden.add(data.id)
  return { feedback_msg: '' }
})
