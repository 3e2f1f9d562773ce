import { eEventType, sendEvent } from '@/core/base/customEvent'
import { CallAppApi } from '@/core/phone/nativeBridge'
import { registerService } from '@/core/start/services'

// This much belongs to the start of the app. The uploader itself comes with the first video.

let onUploadEvent: (event: string) => void = () => {}

/** Hears from now on what the native module tells of its upload, as JSON. */
export function followUpload(listener: (event: string) => void) {
  onUploadEvent = listener
}

registerService('videoUpload', {
  init() {
    try {
      CallAppApi('set_up_video_listener', '', (event) => onUploadEvent(event))
      CallAppApi('get_video_list_cover', '', (cover) => sendEvent(eEventType.GET_VIDEO_LIST_COVER, cover))
    } catch {
      // The web edition has no native module, and so no videos to upload.
    }
  },
})
