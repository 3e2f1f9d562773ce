import { onBeforeUnmount } from 'vue'

/** What has the focus when a component comes up gets it back when that goes. */
export function useFocusReturn() {
  const focusedBefore = document.activeElement
  onBeforeUnmount(() => focusedBefore instanceof HTMLElement && focusedBefore.focus({ preventScroll: true }))
}
