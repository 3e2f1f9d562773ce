import { onScopeDispose } from 'vue'

/** Timers that end with the page or component that set them up. Each answers a function that stops it earlier. */
export function usePageTimers() {
  const running = new Set<() => void>()
  onScopeDispose(() => {
    for (const stop of running) stop()
  })

  const keep = (clear: () => void) => {
    const stop = () => {
      clear()
      running.delete(stop)
    }
    running.add(stop)
    return stop
  }

  function after(delay: number, fn: () => void) {
    const timer = setTimeout(() => {
      stop()
      fn()
    }, delay)
    const stop = keep(() => clearTimeout(timer))
    return stop
  }

  function every(period: number, fn: () => void) {
    const timer = setInterval(fn, period)
    return keep(() => clearInterval(timer))
  }

  /** Resolves once the test holds; when the page ends first, it never does, and what waits for it doesn't run. */
  function until(test: () => boolean, period = 100) {
    return new Promise<void>((resolve) => {
      if (test()) return resolve()
      const stop = every(period, () => {
        if (!test()) return
        stop()
        resolve()
      })
    })
  }

  return { after, every, until }
}
