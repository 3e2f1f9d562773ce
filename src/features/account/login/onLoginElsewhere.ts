import { watch } from 'vue'
import { openAtLogin } from '@/core/session/otherTabs'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { usePage } from '@/kit/pages'

/**
 * Runs when another tab has signed in the user for whom this page waits, as soon as she sees it. That may have been while
 * its screen was still on its way.
 */
export function onLoginElsewhere(hook: () => void) {
  const { active, id } = usePage()
  const hasStoodHere = () => openAtLogin.value.some((page) => page.id === id)
  const isDone = () => hasStoodHere() && active.value && checkUserAuth(USER_AUTH.REGISTED)
  watch(isDone, (isDone) => isDone && hook(), { immediate: true })
}
