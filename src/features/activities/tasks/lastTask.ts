import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { observePages } from '@/kit/pages'
import { check } from './taskWatcher'

let lastTaskId: number | string | undefined

export function setLastTask(taskId: number | string) {
  lastTaskId = taskId
}

// The user hears on the my tab of the reward of the task that she last set out for, once it is reached.
observePages({
  async show({ route }) {
    if (route !== 'pages/my/my' || !lastTaskId || !checkUserAuth(USER_AUTH.REGISTED)) return
    await check(lastTaskId)
  },
})
