import { eEventType, sendEvent } from '@/core/base/customEvent'
import { submit } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { toast } from '@/kit/overlays'
import { switchMark, takeMarks } from './marks'
import type { Relations } from './records'

/** Takes in what the server says that the user follows. A list that it left out changes nothing. */
export function takeFollowed({ focus_list, focus_ask_list }: Partial<Relations>) {
  if (focus_list) takeMarks('user', focus_list)
  if (focus_ask_list)
    takeMarks(
      'question',
      focus_ask_list.map(({ target_id }) => target_id),
    )
}

/** The new state: 1 followed, 0 not followed. Nothing after a failure, which the user is told, or without a bound phone. */
async function focusUser(uid: string, operateType: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  return (await submit('focusUser', { target_uid: uid, operateType }))?.cur_state
}

/** As focusUser, for a question. */
async function focusAsk(askId: string, operateType: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  return (await submit('setAskFocusState', { target_id: askId, operateType }))?.cur_state
}

/** As focusUser, for a circle, which needs no bound phone. */
async function sendCircle(circleId: string, status: Flag): Promise<Flag | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  if (await submit('cmdLikeCircle', { circle_id_list: [circleId], status })) return status
}

/** Shows at once wherever the user can be followed, and answers as focusUser. It tells the feeds. */
export const setMyFollowedUser = async (uid: string, state: Flag) =>
  tellFeeds(await switchMark('user', uid, state, (wish) => focusUser(uid, wish)))

/** As setMyFollowedUser, for a question. */
export const setMyFollowedAsk = async (askId: string, state: Flag) =>
  tellFeeds(await switchMark('question', askId, state, (wish) => focusAsk(askId, wish)))

/** As setMyFollowedUser, for a circle, which stands in no feed. */
export const focusCircle = (circleId: string, state: Flag) =>
  switchMark('circle', circleId, state, (wish) => sendCircle(circleId, wish))

function tellFeeds(state?: Flag) {
  if (state !== undefined) sendEvent(eEventType.INDEX_REFRESH_CATEGORY)
  return state
}

export async function unfollowUser(uid: string) {
  if ((await setMyFollowedUser(uid, 0)) === 0) toast({ title: '不再关注该用户' })
}

export async function unfollowQuestion(askId: string) {
  if ((await setMyFollowedAsk(askId, 0)) === 0) toast({ title: '不再关注该问题' })
}
