import { watch } from 'vue'
import { loginsElsewhere } from '@/core/session/otherTabs'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { usePage } from '@/kit/pages'

/** Runs when another tab has signed in the user for whom this page waits, as soon as she sees it. */
export function onLoginElsewhere(hook: () => void) {
  const { active } = usePage()
  const before = loginsElsewhere.value
  const isDone = () => loginsElsewhere.value > before && active.value && checkUserAuth(USER_AUTH.REGISTED)
  watch(isDone, (isDone) => isDone && hook())
}
