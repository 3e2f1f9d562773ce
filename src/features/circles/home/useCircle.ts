import { watch } from 'vue'
import { requestRecord, submit } from '@/core/client/requests'
import { checkUserAuth, checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { oneAtATime } from '@/core/use/oneAtATime'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { number, text } from '@/kit/check'
import { readStorage, removeStorage, writeStorage } from '@/kit/io/storage'

/** The head of a circle's home, and following it. A visitor who asks for that follows it after the login. */
export function useCircle(id: string) {
  const circle = useRecord(async () => (id ? requestRecord('circleTopInfo', { circle: id }) : MISSING))
  let isAtLogin = false

  /** The follow shows at once, and is taken back when it fails. */
  const toggleFollow = oneAtATime(
    async () => {
      const shown = circle.value
      if (!shown) return
      if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return followAfterLogin()
      const status = shown.is_follow ? 0 : 1
      shown.is_follow = status
      if (!(await submit('likeCirle', { circle_id_list: [id], status }))) shown.is_follow = 1 - status
    },
    { isQuiet: true },
  )

  function followAfterLogin() {
    isAtLogin = true
    writeStorage('circle_state', 1)
    writeStorage('circle_state_id', id)
  }

  watch(
    () => circle.value,
    (loaded) => {
      const isWanted = hasWish() && (readStorage('circle_state_id', text) ?? id) === id
      dropWish()
      if (isWanted && !loaded?.is_follow) void toggleFollow()
    },
  )

  /** For each time the page shows. The account that has signed in may follow the circle already, so it loads anew. */
  function resume() {
    if (!isAtLogin) return
    isAtLogin = false
    if (!checkUserAuth(USER_AUTH.REGISTED)) dropWish()
    else if (hasWish()) void circle.refresh()
  }

  return { circle, toggleFollow, resume }
}

const hasWish = () => Boolean(readStorage('circle_state', number))

function dropWish() {
  removeStorage('circle_state')
  removeStorage('circle_state_id')
}
