/*
 * Loads the users of one tab at a time and invites one or all of them. The loader reads the tab
 * when it runs, so a change of tab sets the type first and then restarts the record. Marks are set
 * locally after the server agrees.
 */
import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { answerInvite } from '../askClient'
import type { Invitee } from './commands'

/** Those whom the user can invite to a question: on tab 0 the circle's active users, on tab 1 the followed ones. */
export function useInvitation(ask_id: string, circle: string) {
  const showTabType = ref(0)
  const userList = useRecord(async () => {
    const body = await requestBody('cmdAskInviteRecomList', { type: showTabType.value, circle, ask_id })
    return body?.list
  })

  function changeTab(type: number) {
    showTabType.value = type
    return userList.restart()
  }

  const invite = oneAtATime(async (user: Invitee) => {
    if (await answerInvite(ask_id, [user.uid])) user.is_invited = 1
  })

  const inviteAll = oneAtATime(async () => {
    // Held across the request, so the marks go to those who were invited.
    const users = userList.value ?? []
    const uids = users.map(({ uid }) => uid)
    if (!(await answerInvite(ask_id, uids))) return
    for (const user of users) user.is_invited = 1
    void userList.refresh()
  })

  return { showTabType, userList, changeTab, invite, inviteAll }
}
