import { askFor, askingPage } from '@/core/server/line'
import { userInfo } from '@/core/session/userInfo'

/**
 * Makes a load that several pages need. Those that ask while it is on its way share the answer, which doesn't wait for
 * what only a covered page wants. Another user gets her own.
 */
export function shareLoad<Result>(load: () => Promise<Result>) {
  let latest: { uid?: string; pages: Set<unknown>; answer: Promise<Result> } | undefined

  return () => {
    if (!latest || latest.uid !== userInfo.getUid) {
      const pages = new Set<unknown>()
      latest = { uid: userInfo.getUid, pages, answer: askFor(pages, load) }
    }
    const own = latest
    own.pages.add(askingPage())
    return own.answer.finally(() => {
      if (latest === own) latest = undefined
    })
  }
}
