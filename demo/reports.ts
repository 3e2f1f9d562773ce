/*
 * Turns a user's report into an entry in that user's own hidden or blocked set. Other kinds of
 * operation change nothing and get the same reply.
 */
import { command } from '../src/core/command.ts'
import { eOperationType } from '../src/core/util/enums.ts'
import { number, text } from './check.ts'
import { on } from './commands.ts'
import { floorById } from './floors.ts'
import { relations } from './social.ts'
import { existing } from './threads.ts'
import { userById } from './users.ts'

/** Who is behind the id of a user, a thread or a floor. */
function authorOf(id: string): string {
  if (userById(id)) return id
  // Ids that begin with "c" are looked up as floors, the rest as threads.
  return (id.startsWith('c') ? floorById(id) : existing(id)).by
}

const REPORT = { type: number, id: text, operateType: number, operateSubType: number, otherReason: text }

on(command.reportViolation, { takes: REPORT }, ({ data, user }) => {
  const { blocked, hidden } = relations(user.uid)
  if (data.operateType === eOperationType.dislike) hidden.add(data.id)
  // Blocks the author and not the reported id, so `authorOf` has to resolve it first.
  if (data.operateType === eOperationType.pullBlack) blocked.add(authorOf(data.id))
  return { feedback_msg: '' }
})
