import { onScopeDispose } from 'vue'
import { onHide, onShow } from '@/kit/pages'
import { tryToLoad } from '../tryToLoad'
import { usePageTimers } from './usePageTimers'

const REST_AFTER_FAILURE = 10_000

/**
 * Asks again and again while the user sees the page. All commands wait in one queue, so a run starts only when the last
 * has ended. A run that answers nothing has failed; one that answers "pause" is the last until the page shows again.
 */
export function usePoll(period: number, run: () => Promise<'again' | 'pause' | undefined>) {
  const timers = usePageTimers()
  let stopWaiting = () => {}
  let isOn = false
  let isRunning = false

  function runAfter(delay: number) {
    stopWaiting()
    if (isOn && !isRunning) stopWaiting = timers.after(delay, runOnce)
  }

  async function runOnce() {
    isRunning = true
    const outcome = await tryToLoad(run)
    isRunning = false
    if (outcome !== 'pause') runAfter(outcome ? period : REST_AFTER_FAILURE)
  }

  function turn(on: boolean) {
    isOn = on
    runAfter(period)
  }

  onShow(() => turn(true))
  onHide(() => turn(false))
  onScopeDispose(() => turn(false))
}
