import { onScopeDispose, reactive, ref } from 'vue'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { type CVideoEditor, type LocalVideoInfo, videoUploader } from '@/features/publishing'

/** After so many ms an upload may be started anew, though it still runs. */
const PATIENCE = 30_000

/** Uploads a video and gives its id to the draft. It begins as a success, as with the video of an edited thread. */
export function useUpload(draft: CVideoEditor) {
  const progressState = ref<'uping' | 'fail' | 'success'>('success')
  const progress = ref(100)
  const showUploadAgain = ref(false)
  const { after } = usePageTimers()
  let running: AbortController | undefined
  let stopTimer = () => {}

  function stop() {
    if (!running) return
    running.abort()
    stopTimer()
    videoUploader.stopUpload()
  }
  onScopeDispose(stop)

  function end(videoId = '') {
    stopTimer()
    draft.videoId = videoId
    progressState.value = videoId ? 'success' : 'fail'
    showUploadAgain.value = !videoId
    if (videoId) progress.value = 100
  }

  function onEvent({ event, upSize, totalSize }: videoUploader.UploadEvent, videoId?: string) {
    if (event === 'progress') progress.value = Math.floor((100 * Number(upSize)) / Number(totalSize)) || 0
    else end(videoId)
  }

  async function upVideo({ title, data, displayName }: LocalVideoInfo) {
    stop()
    running = new AbortController()
    const { signal } = running
    draft.videoId = ''
    progressState.value = 'uping'
    progress.value = 0
    showUploadAgain.value = false
    stopTimer = after(PATIENCE, () => {
      showUploadAgain.value = true
    })
    const video = { title, video_path: data, name: displayName, category: 0 }
    const hasBegun = await videoUploader.postVideo(video, onEvent, signal).catch(() => false)
    if (!hasBegun && !signal.aborted) end()
  }

  return reactive({ progressState, progress, showUploadAgain, upVideo })
}

export type Upload = ReturnType<typeof useUpload>
