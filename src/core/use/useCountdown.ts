import { type Ref, ref, watch } from 'vue'
import { usePageTimers } from './usePageTimers'

/** Seconds that run down to 0. They start anew whenever `start` answers another number. */
export function useCountdown(start: () => number): Readonly<Ref<number>> {
  const { every } = usePageTimers()
  const left = ref(0)
  watch(
    start,
    (seconds, _, onCleanup) => {
      left.value = Math.max(seconds, 0)
      if (!left.value) return
      const stop = every(1000, () => {
        left.value -= 1
        if (left.value <= 0) stop()
      })
      onCleanup(stop)
    },
    { immediate: true },
  )
  return left
}

/** The seconds until an instant in Unix seconds. */
export const useCountdownTo = (instant: () => number) => useCountdown(() => instant() - Math.floor(Date.now() / 1000))
