import { onBeforeUnmount } from 'vue'
import { keepFocus } from '../pages/focus'

/** What has the focus when a component comes up gets it back when that goes. */
export const useFocusReturn = () => onBeforeUnmount(keepFocus())
