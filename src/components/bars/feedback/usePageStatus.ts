import { computed, ref, watch } from 'vue'
import { requestBody, submit } from '@/core/client/requests'
import type { UserPageStatus } from '@/core/content/records'
import { isLogin } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'

const MARK = { none: 0, like: 1, unlike: 2 }

/** Whether the user finds a page useful. The mark changes only when the server has taken it. */
export function usePageStatus(page: () => UserPageStatus) {
  const status = ref(MARK.none)
  /** Whose mark of which page is shown; nothing while the user or the page is unknown. */
  const subject = computed(() => isLogin() && page().id && `${userInfo.getUid} ${page().id} ${page().note_id}`)

  let changes = 0

  /** The page itself goes first. */
  async function read() {
    status.value = MARK.none
    const before = changes
    const asked = subject.value
    const body = asked && (await requestBody('getUserPageStatus', page(), { canWait: true }))
    if (body && asked === subject.value && before === changes) status.value = body.status
  }

  async function toggle(mark: number) {
    changes++
    const asked = subject.value
    const next = status.value === mark ? MARK.none : mark
    const body = asked && (await submit('setUserPageStatus', { ...page(), status: next }))
    if (body && asked === subject.value) status.value = next
  }

  watch(subject, read, { immediate: true })

  return {
    isLike: computed(() => status.value === MARK.like),
    isUnLike: computed(() => status.value === MARK.unlike),
    like: () => toggle(MARK.like),
    unlike: () => toggle(MARK.unlike),
  }
}
