import { tellUploadFailed } from './pictures'
import { type LocalVideo, postVideo, stopUpload, type UploadEvent } from './videoUploader'

const LONGEST_SILENCE = 30_000

/** Uploads a video of the phone. Its id, '' when that failed, of which the user has been told. */
export function uploadVideo(video: LocalVideo): Promise<string> {
  return new Promise((resolve) => {
    let silence: ReturnType<typeof setTimeout> | undefined

    function fail() {
      tellUploadFailed()
      resolve('')
    }
    function giveUp() {
      stopUpload()
      fail()
    }
    function waitForNews() {
      clearTimeout(silence)
      silence = setTimeout(giveUp, LONGEST_SILENCE)
    }
    function onEvent({ event }: UploadEvent, videoId = '') {
      if (event === 'progress') return waitForNews()
      clearTimeout(silence)
      if (event === 'success') resolve(videoId)
      else fail()
    }

    postVideo(video, onEvent).then((hasBegun) => (hasBegun ? waitForNews() : resolve('')), fail)
  })
}
