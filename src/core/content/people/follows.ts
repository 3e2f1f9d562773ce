import { eEventType, sendEvent } from '@/core/base/customEvent'
import { submit } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { toast } from '@/kit/overlays'
import type { Relations } from './records'

const users = new Set<string>()
const questions = new Set<string>()

/** Whom and what the user follows. The sets stay the same ones and follow every change. */
export const followedUserIds: ReadonlySet<string> = users
export const followedAskIds: ReadonlySet<string> = questions

/** Takes in what the server says that the user follows. A list that it left out changes nothing. */
export function takeFollowed({ focus_list, focus_ask_list }: Partial<Relations>) {
  const askIds = focus_ask_list?.map(({ target_id }) => target_id)
  if (focus_list) refill(users, focus_list)
  if (askIds) refill(questions, askIds)
}

function refill(set: Set<string>, ids: string[]) {
  set.clear()
  for (const id of ids) set.add(id)
}

/** The new state: 1 followed, 0 not followed. Nothing after a failure, which the user is told, or without a bound phone. */
export async function focusUser(uid: string, operateType: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  return (await submit('focusUser', { target_uid: uid, operateType }))?.cur_state
}

/** As focusUser, for a question. */
export async function focusAsk(askId: string, operateType: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  return (await submit('setAskFocusState', { target_id: askId, operateType }))?.cur_state
}

/** As focusUser, for a circle, which needs no bound phone. */
export async function focusCircle(circleId: string, status: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  if (await submit('cmdLikeCircle', { circle_id_list: [circleId], status })) return status
}

/** As focusUser; besides it keeps the followed users in step and tells the feeds. */
export const setMyFollowedUser = async (uid: string, state: Flag) => note(users, uid, await focusUser(uid, state))

/** As setMyFollowedUser, for a question. */
export const setMyFollowedAsk = async (askId: string, state: Flag) =>
  note(questions, askId, await focusAsk(askId, state))

function note(followed: Set<string>, id: string, state?: Flag) {
  if (state === undefined) return
  if (state) followed.add(id)
  else followed.delete(id)
  sendEvent(eEventType.INDEX_REFRESH_CATEGORY)
  return state
}

export async function unfollowUser(uid: string) {
  if ((await setMyFollowedUser(uid, 0)) === 0) toast({ title: '不再关注该用户' })
}

export async function unfollowQuestion(askId: string) {
  const state = await setMyFollowedAsk(askId, 0)
  if (state === 0) toast({ title: '不再关注该问题' })
  return state
}
