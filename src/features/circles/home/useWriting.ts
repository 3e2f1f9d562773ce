import { eEventType, useEvent } from '@/core/app/customEvent'
import { publishEntry } from '@/features/publishing'
import { onShow } from '@/kit/pages'

/**
 * Opens the editors for a circle, given as its id, name and app. `onPublished` runs when the user comes back from one
 * of them after publishing.
 */
export function useWriting(circleFromApp: () => string[], onPublished: () => void) {
  const editors = {
    post: () => publishEntry.onThread(1, circleFromApp()),
    ask: () => publishEntry.onAsk(1, circleFromApp()),
    video: () => publishEntry.onVideo(circleFromApp()),
  }
  let state: 'reading' | 'writing' | 'published' = 'reading'

  // Logins and follows send this event too, but not from an editor.
  useEvent(eEventType.INDEX_REFRESH_CATEGORY, () => {
    if (state === 'writing') state = 'published'
  })
  onShow(() => {
    if (state === 'published') onPublished()
    state = 'reading'
  })

  return (kind: keyof typeof editors) => {
    state = 'writing'
    void editors[kind]()
  }
}
