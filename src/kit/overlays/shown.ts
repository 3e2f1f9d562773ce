import { type Component, shallowReactive } from 'vue'
import { registerLayer } from './layers'

interface Overlay {
  id: number
  view: Component
  props: object
  close(result?: unknown): void
}

/** What OverlayHost draws over the app, the topmost last. */
export const shown = shallowReactive<Overlay[]>([])

let lastId = 0

/**
 * Shows a component over the app until it emits `close`, with its result, or until the back key or the returned
 * function closes it without one. A forced one ignores the back key.
 */
export function openOverlay<Result>(
  view: Component,
  props: object,
  onClose: (result?: Result) => void,
  forced = false,
): () => void {
  const close = (result?: unknown) => {
    const at = shown.indexOf(overlay)
    if (at < 0) return
    shown.splice(at, 1)
    leaveBackKey()
    onClose(result as Result | undefined)
  }
  const overlay: Overlay = { id: ++lastId, view, props, close }
  const leaveBackKey = registerLayer(forced ? () => {} : close)
  shown.push(overlay)
  return close
}
