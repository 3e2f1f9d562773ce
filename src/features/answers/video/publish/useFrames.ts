import { onScopeDispose, reactive, ref } from 'vue'
import { type CVideoEditor, uploadPicture } from '@/features/publishing'
import { cutFrames } from '../nativeVideos'

/** Still pictures of a video, uploaded so that one of them can be the cover of the draft */
export function useFrames(draft: CVideoEditor) {
  /** Stored paths */
  const frameList = ref<string[]>([])
  const isTaking = ref(false)
  /** It outlasts a change of the video. */
  let currFrameIndex = 0
  let latestRun = 0
  onScopeDispose(() => latestRun++)

  function onSelectCover(index: number) {
    currFrameIndex = index
    draft.cover = frameList.value[index] ?? ''
  }

  /** A draft that has a cover keeps it. */
  async function take(video: string) {
    const run = ++latestRun
    frameList.value = []
    isTaking.value = true
    for (const file of video ? await cutFrames(video) : []) {
      const path = await uploadPicture(`file://${file}`)
      if (run !== latestRun) return
      if (path) frameList.value.push(path)
    }
    if (run !== latestRun) return
    isTaking.value = false
    if (!draft.cover) onSelectCover(currFrameIndex < frameList.value.length ? currFrameIndex : 0)
  }

  return reactive({ frameList, isTaking, take, onSelectCover })
}

export type Frames = ReturnType<typeof useFrames>
