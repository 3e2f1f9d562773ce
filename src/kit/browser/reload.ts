import { readSessionText, writeSessionText } from '../io/storage'

/**
 * Hands a value over a reload of the page, which also brings the open pages back. A new start begins without it. An older
 * version may have left the value, so the caller checks its shape.
 */
export function keepOverReload(key: string, value: () => unknown): unknown {
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) writeSessionText(key, JSON.stringify(value()))
  })
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  if (start?.type === 'navigate') return undefined
  try {
    return JSON.parse(readSessionText(key) ?? '')
  } catch {
    return undefined
  }
}

/**
 * Opens the app anew if the user agrees; false when that wouldn't bring it back, for want of a network. It helps where a
 * file of the app can't be had though the server answers: most browsers ask only once for a file, and a release takes the
 * old ones away.
 */
export async function reopenApp(hasAgreed: () => unknown = () => true): Promise<boolean> {
  try {
    await fetch(location.pathname, { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(5000) })
  } catch {
    return false
  }
  if (await hasAgreed()) location.reload()
  return true
}
