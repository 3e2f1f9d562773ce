/*
 * Suggests people who could answer a question and records who was invited. Both commands share one
 * map from question id to invited uids, read through invitedTo. The deletion of a question reads
 * it too, and is refused once somebody was invited.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { listOf, number, text } from '../../../src/kit/check.ts'
import { type User, userById } from '../../account/users.ts'
import { threadsIn } from '../../circles/threadLists.ts'
import { fail, on } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'
import { tellOfInvitation } from '../../people/notices/causes.ts'
import { authorInfo, relations } from '../../people/social.ts'
import { existingQuestion } from './records.ts'

const FOLLOWED = 1
const HOME_FEED = '0'
const MOST_RECOMMENDED = 20

/** The uids of those who were invited, by the id of the question */
const invitations = kept(
  'answerInvitations',
  () => new Map(['q1404', 'q1433', 'q1410'].map((id) => [id, new Set(['10001'])])),
)

/**
 * For a question without invitations the set is new and not yet in the map, so adding to it stores
 * nothing by itself.
 */
export const invitedTo = (askId: string) => invitations().get(askId) ?? new Set<string>()

/** Who has written in the circle under their own name, the latest first; without a circle, in the home feed. */
const activeIn = (circle: string, viewer: User) =>
  threadsIn(circle || HOME_FEED, viewer).flatMap(({ by, more }) => (more?.anonymity ? [] : by))

on('cmdAskInviteRecomList', { takes: { type: number, circle: text, ask_id: text } }, ({ data, user }) => {
  const question = existingQuestion(data.ask_id)
  const uids =
    data.type === FOLLOWED
      ? [...relations(user.uid).follows]
      : [...new Set(activeIn(data.circle, user))].slice(0, MOST_RECOMMENDED)
  // The caller and the asker are removed after the cut to 20, so the list can be shorter: with
  // both among the 20, 18 remain. Followed people are not cut.
  const list = uids
    .filter((uid) => uid !== user.uid && uid !== question.by)
    .flatMap((uid) => userById(uid) ?? [])
    .map(authorInfo)
    .map(({ uid, name, portrait, children }) => ({
      uid,
      name,
      icon: portrait,
      children,
      is_invited: Number(invitedTo(question.id).has(uid)),
    }))
  return { list }
})

on('answerInvite', { auth: 1, takes: { ask_id: text, uid_list: listOf(text) } }, ({ data, user }) => {
  const question = existingQuestion(data.ask_id)
  // The whole list is checked before the first invitation, so one unknown uid leaves nobody half
  // invited or told.
  if (!data.uid_list.every(userById)) fail(errorCode.ERR_USER_NOT_EXIST)
  const invited = invitedTo(question.id)
  for (const uid of data.uid_list) {
    // These are passed over without an error. As a uid is added before the next one is looked at,
    // one sent twice gets a single notice.
    if (invited.has(uid) || uid === user.uid || uid === question.by) continue
    invited.add(uid)
    tellOfInvitation(uid, { by: user.uid, id: question.id })
  }
  // Needed for the first invitation, when the set was made by invitedTo and the map does not hold
  // it.
  invitations().set(question.id, invited)
})
