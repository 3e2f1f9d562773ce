import { requestBody } from '@/core/client/requests'
import { setMyFollowedAsk, unfollowQuestion } from '@/core/content/people/follows'
import { userInfo } from '@/core/session/userInfo'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { ask } from '@/kit/overlays'
import type { FollowedAsk } from './commands'
import { onRelations } from './onRelations'

/** The questions that a user follows. One that the viewer follows no longer leaves her own list, but not another's. */
export function useFollowedQuestions(uid: () => string) {
  const list = usePagedList<FollowedAsk>({
    auto: false,
    idOf: ({ id }) => id,
    async load(anchor) {
      const body = await requestBody('getFocusedAsk', { uid: uid(), anchor })
      return body && { items: body.list, anchor: body.anchor }
    },
  })

  function delAskItem(askId: string) {
    list.items = list.items.filter(({ id }) => id !== askId)
  }

  function setState(question: FollowedAsk, state = question.is_focused) {
    question.is_focused = state
    if (!state && uid() === userInfo.getUid) delAskItem(question.id)
  }

  const change = oneAtATime(async (question: FollowedAsk) => {
    setState(question, await (question.is_focused ? unfollowQuestion(question.id) : setMyFollowedAsk(question.id, 1)))
  })

  async function isFocusAsk(question: FollowedAsk) {
    if (!question.is_focused || (await ask('确认不再关注该问题'))) await change(question)
  }

  onRelations(list, ({ focus_ask_list }) => {
    if (!focus_ask_list) return
    for (const question of list.items)
      setState(question, Number(focus_ask_list.some(({ target_id }) => target_id === question.id)))
  })

  return { list, isFocusAsk }
}
