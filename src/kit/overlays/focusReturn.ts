import { onBeforeUnmount } from 'vue'

/** Answers a function that gives the focus back to what has it now. */
export function keepFocus() {
  const holder = document.activeElement
  return () => holder instanceof HTMLElement && holder.focus({ preventScroll: true })
}

/** What has the focus when a component comes up gets it back when that goes. */
export const useFocusReturn = () => onBeforeUnmount(keepFocus())
