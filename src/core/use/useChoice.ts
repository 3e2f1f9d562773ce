import { onMounted, watch } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig, type TemporaryValues } from '@/core/session/temporaryConfig'
import { usePage } from '@/kit/pages'

/**
 * A page that opens forgets what an earlier visit has left; one that was open before a reload may be built only now that
 * the value is there.
 */
export function forgetEarlierVisit(key: keyof TemporaryValues) {
  if (!usePage().wasOpen) commitTemporaryConfig(key, null)
}

/** Takes what a page over this one leaves for it, once, when the user is back and `isReady`. */
export function useChoice<Key extends keyof TemporaryValues>(
  key: Key,
  use: (choice: TemporaryValues[Key]) => unknown,
  isReady = () => true,
) {
  const { active } = usePage()
  forgetEarlierVisit(key)

  function takeChoice() {
    const choice = getTemporaryConfig(key)
    if (choice === null) return
    commitTemporaryConfig(key, null)
    use(choice)
  }
  // Not when the value changes: the page itself may leave one for the page that it opens.
  const isBack = () => active.value && isReady()
  onMounted(() => watch(isBack, (is) => is && takeChoice(), { immediate: true }))
}
