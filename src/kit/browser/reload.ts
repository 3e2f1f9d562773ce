/** Hands a value over a reload of the page, which also brings the open pages back. A new start begins without it. */
export function keepOverReload<Value>(key: string, value: () => Value): Value | undefined {
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) sessionStorage.setItem(key, JSON.stringify(value()))
  })
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const kept = sessionStorage.getItem(key)
  return kept && start?.type !== 'navigate' ? JSON.parse(kept) : undefined
}
