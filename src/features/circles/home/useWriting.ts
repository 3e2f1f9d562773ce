import { eEventType, useEvent } from '@/core/base/customEvent'
import * as publishEntry from '@/core/content/writing/publishEntry'
import { onShow } from '@/kit/pages'

/**
 * Opens the editors for a circle, given as its id, name and app. `onPublished` runs when the user comes back from one
 * of them after publishing.
 */
export function useWriting(circleFromApp: () => string[], onPublished: () => void) {
  let state: 'reading' | 'writing' | 'published' = 'reading'

  // Logins and follows send this event too, but not from an editor.
  useEvent(eEventType.INDEX_REFRESH_CATEGORY, () => {
    if (state === 'writing') state = 'published'
  })
  onShow(() => {
    if (state === 'published') onPublished()
    state = 'reading'
  })

  return (kind: publishEntry.WriteKind) => {
    state = 'writing'
    void publishEntry.onWrite(kind, 1, circleFromApp())
  }
}
