import { hideLoading, showLoading } from '@/kit/overlays'

/** Makes an action that runs once at a time: taps while it runs are ignored, under a masked loading indicator. */
export function oneAtATime<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>, title = '') {
  let isRunning = false
  return async (...args: Args): Promise<Result | undefined> => {
    if (isRunning) return undefined
    isRunning = true
    showLoading({ title, mask: true })
    try {
      return await action(...args)
    } finally {
      isRunning = false
      hideLoading()
    }
  }
}
