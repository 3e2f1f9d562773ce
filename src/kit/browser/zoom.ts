import { ref } from 'vue'

/** Two fingers enlarge the page, or have done so: one finger then moves it, and the app's own swipes rest. */
export const isZoomed = ref(false)

export function followZoom() {
  const follow = (fingers: number) => {
    isZoomed.value = fingers > 1 || (visualViewport?.scale ?? 1) > 1
    document.documentElement.toggleAttribute('data-zoomed', isZoomed.value)
  }
  visualViewport?.addEventListener('resize', () => follow(0))
  for (const change of ['touchstart', 'touchend', 'touchcancel'] as const)
    addEventListener(change, ({ touches }) => follow(touches.length), { capture: true, passive: true })
}
