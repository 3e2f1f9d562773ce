import { onBeforeUnmount } from 'vue'
import { usePage } from '../pages/hooks'
import { currentLoading } from './notices'

interface Layer {
  close(): void
  isCovered(): boolean
}

/** What lies over the page and takes the back key first, the newest last. */
const layers: Layer[] = []

export const countLayers = () => layers.length

/** Calls `close` for each press of the back key until the returned function is called. */
export function registerLayer(close: () => void, isCovered = () => false): () => void {
  const layer = { close, isCovered }
  layers.push(layer)
  return () => {
    const at = layers.indexOf(layer)
    if (at >= 0) layers.splice(at, 1)
  }
}

/** For an overlay on a page: as long as the component lives and its page shows, the back key closes it. */
export function useBackLayer(close: () => void) {
  const { active } = usePage()
  onBeforeUnmount(registerLayer(close, () => !active.value))
}

/** Escape does what the back key does to an overlay, but leaves no page. */
export function followEscape() {
  addEventListener('keydown', ({ key, isComposing }) => key === 'Escape' && !isComposing && closeTopLayer())
}

/** The back key: true when something over the page took it. A masked loading indicator lets nothing through. */
export function closeTopLayer(): boolean {
  if (currentLoading.value?.mask) return true
  const top = layers.findLast((layer) => !layer.isCovered())
  top?.close()
  return Boolean(top)
}
