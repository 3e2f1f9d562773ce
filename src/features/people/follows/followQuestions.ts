/*
 * Lists the questions a user follows and lets the viewer follow or leave them. The list judges its
 * rows by `isFollowed`, so a change made through `toggleQuestion` shows without a reload.
 */
import { requestBody } from '@/core/client/requests'
import { setMyFollowedAsk, unfollowQuestion } from '@/core/content/people/follows'
import { isMarked } from '@/core/content/people/marks'
import { userInfo } from '@/core/session/userInfo'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { ask } from '@/kit/overlays'
import type { FollowedAsk } from './commands'

/**
 * The flag dates from the loading of the page, and a later change outweighs it: a question loaded
 * with 1 reads as not followed once it is left.
 */
export const isFollowed = ({ id, is_focused }: FollowedAsk) => isMarked('question', id, is_focused)

/** The questions that a user follows. One that the viewer follows no longer leaves her own list, but not another's. */
export const useFollowedQuestions = (uid: () => string) =>
  usePagedList<FollowedAsk>({
    auto: false,
    idOf: ({ id }) => id,
    isOver: (question) => uid() === userInfo.getUid && !isFollowed(question),
    async load(anchor) {
      const body = await requestBody('getFocusedAsk', { uid: uid(), anchor })
      return body && { items: body.list, anchor: body.anchor }
    },
  })

export async function toggleQuestion(question: FollowedAsk) {
  // Following goes through at once; only leaving asks first, and a no sends nothing.
  if (!isFollowed(question)) await setMyFollowedAsk(question.id, 1)
  else if (await ask('确认不再关注该问题')) await unfollowQuestion(question.id)
}
