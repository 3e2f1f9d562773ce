import { computed, watch } from 'vue'
import { requestRecord, submit } from '@/core/client/requests'
import { isMarked, switchMark } from '@/core/content/people/marks'
import { checkUserAuth, checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { number, text } from '@/kit/check'
import { readStorage, removeStorage, writeStorage } from '@/kit/io/storage'

/** The head of a circle's home, and following it. A visitor who asks for that follows it after the login. */
export function useCircle(id: string) {
  const circle = useRecord(async () => (id ? requestRecord('circleTopInfo', { circle: id }) : MISSING))
  let isAtLogin = false

  const isFollowed = computed(() => isMarked('circle', id, circle.value?.is_follow))

  async function toggleFollow() {
    if (!circle.value) return
    if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return followAfterLogin()
    await switchMark('circle', id, isFollowed.value ? 0 : 1, async (status) =>
      (await submit('likeCirle', { circle_id_list: [id], status })) ? status : undefined,
    )
  }

  function followAfterLogin() {
    isAtLogin = true
    writeStorage('circle_state', 1)
    writeStorage('circle_state_id', id)
  }

  watch(
    () => circle.value,
    () => {
      const isWanted = hasWish() && (readStorage('circle_state_id', text) ?? id) === id
      dropWish()
      if (isWanted && !isFollowed.value) void toggleFollow()
    },
  )

  /** For each time the page shows. The account that has signed in may follow the circle already, so it loads anew. */
  function resume() {
    if (!isAtLogin) return
    isAtLogin = false
    if (!checkUserAuth(USER_AUTH.REGISTED)) dropWish()
    else if (hasWish()) void circle.refresh()
  }

  return { circle, isFollowed, toggleFollow, resume }
}

const hasWish = () => Boolean(readStorage('circle_state', number))

function dropWish() {
  removeStorage('circle_state')
  removeStorage('circle_state_id')
}
