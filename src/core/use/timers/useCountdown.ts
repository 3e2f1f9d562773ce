import { type Ref, ref, watch } from 'vue'
import { unixNow } from '@/core/format/time'
import { usePageTimers } from './usePageTimers'

function countDown(source: () => number, secondsFor: (value: number) => number): Readonly<Ref<number>> {
  const { every } = usePageTimers()
  const left = ref(0)
  watch(
    source,
    (value, _, onCleanup) => {
      const seconds = secondsFor(value)
      left.value = Math.max(seconds, 0)
      if (!left.value) return
      // Timers stand still while the app is in the background, so each tick reads the clock.
      const end = Date.now() + seconds * 1000
      const stop = every(1000, () => {
        left.value = Math.max(Math.round((end - Date.now()) / 1000), 0)
        if (!left.value) stop()
      })
      onCleanup(stop)
    },
    { immediate: true },
  )
  return left
}

/** Seconds that run down to 0. They start anew whenever `start` answers another number. */
export const useCountdown = (start: () => number) => countDown(start, (seconds) => seconds)

/** The seconds until an instant in Unix seconds. They start anew for each other instant. */
export const useCountdownTo = (instant: () => number) => countDown(instant, (at) => at - unixNow())
