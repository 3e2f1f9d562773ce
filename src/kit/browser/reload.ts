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
