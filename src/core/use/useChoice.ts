import { onMounted, watch } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig, type TemporaryValues } from '@/core/session/temporaryConfig'
import { usePage } from '@/kit/pages'

/**
 * Takes what a page over this one leaves for it, once, when the user is back and `isReady`. A page that opens forgets what
 * an earlier visit has left; one that was open before a reload may be built only now that the choice is made.
 */
export function useChoice<Key extends keyof TemporaryValues>(
  key: Key,
  use: (choice: TemporaryValues[Key]) => unknown,
  isReady = () => true,
) {
  const { active, wasOpen } = usePage()
  if (!wasOpen) commitTemporaryConfig(key, null)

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
