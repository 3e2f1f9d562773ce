import { ignoreNoAnswer } from '@/core/server/noAnswer'
import { hideLoading, showLoading } from '@/kit/overlays'

interface Options {
  /** Of the loading indicator */
  title?: string
  /** No indicator: for small things that the screen shows at once, such as a like. */
  isQuiet?: boolean
}

/**
 * Makes an action that runs once at a time: taps while it runs are ignored, under a masked loading indicator. A command
 * without an answer ends the action, and it answers nothing.
 */
export function oneAtATime<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  { title = '', isQuiet = false }: Options = {},
) {
  let isRunning = false
  return async (...args: Args): Promise<Result | undefined> => {
    if (isRunning) return undefined
    isRunning = true
    if (!isQuiet) showLoading({ title, mask: true })
    try {
      return await action(...args).catch(ignoreNoAnswer)
    } finally {
      isRunning = false
      if (!isQuiet) hideLoading()
    }
  }
}
