import { onScopeDispose } from 'vue'

/** A signal that aborts when the screen closes, for downloads that would go on retrying behind other pages. */
export function usePageSignal(): AbortSignal {
  const controller = new AbortController()
  onScopeDispose(() => controller.abort())
  return controller.signal
}
