import { ref } from 'vue'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { number } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'

const PAUSE = 60
const LAST_REQUEST = 'code_cd'

/** The phone may ask for an SMS code once a minute: all screens, and the next start of the app, count from this. */
export const rememberRequest = () => writeStorage(LAST_REQUEST, Date.now())

/** The seconds until another code may be asked for, 0 when it may be now. Goes on where the last request left it. */
export function useCodeCountdown() {
  const seconds = ref(0)
  const { every } = usePageTimers()

  /** The first number is shown for two seconds, so the countdown lasts one second longer than `count`. */
  function start(count = PAUSE) {
    const end = Date.now() + (count + 1) * 1000
    seconds.value = count
    const stop = every(1000, () => {
      seconds.value = Math.max(0, Math.round((end - Date.now()) / 1000)) // by the clock: the phone may have slept
      if (!seconds.value) stop()
    })
  }

  const requested = readStorage(LAST_REQUEST, number)
  const left = requested ? PAUSE - Math.ceil((Date.now() - requested) / 1000) : 0
  if (left > 0) start(Math.min(left, PAUSE))

  return { seconds, start }
}
