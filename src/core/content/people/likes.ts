import { submit } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { countMarks, isMarked, switchMark } from './marks'

/** Something that can be liked, as it was loaded */
export interface Likeable {
  id: string
  /** One of articleClass */
  type?: number
  isOn: boolean
  /** How many users like it */
  count: number
  /** Sends the like where a command of its own does that. */
  send?(state: Flag): unknown
}

/** How it is liked by now. It is reactive. */
export const shownLike = ({ id, isOn, count }: Likeable) => ({
  isOn: isMarked('like', id, isOn),
  count: countMarks('like', id, isOn, count),
})

/** Likes something, or takes the like back. Needs a registered user. It shows at once wherever that stands. */
export async function likeOperate(id: string, type: number, operateType: Flag) {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  await switchMark('like', id, operateType, async (state) =>
    (await submit('likeOperate', { type, id, operateType: state })) ? state : undefined,
  )
}

export function toggleLike(thing: Likeable) {
  const { id, type = 0, send = (state: Flag) => likeOperate(id, type, state) } = thing
  void send(shownLike(thing).isOn ? 0 : 1)
}

/**
 * A reply that has just come. The server counts the user's like with it, but names it only in the `like_list` of her
 * relations.
 */
export const withLike = <Reply extends { replyId: string }>(reply: Reply, likeList: string[]) => ({
  ...reply,
  is_like: isMarked('like', reply.replyId, likeList.includes(reply.replyId)),
})
