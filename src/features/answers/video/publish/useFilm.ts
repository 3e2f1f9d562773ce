/*
 * Ties a draft's video to its upload and its still frames. A picked video starts both at once,
 * side by side; the stored video of an edited thread needs no upload and is cut from its play URL.
 * Later picks take the same path as the first one.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { postGetVideoUrl } from '@/core/content/threads/videos'
import { take } from '@/core/session/temporaryConfig'
import { useChoice } from '@/core/use/useChoice'
import type { CVideoEditor, LocalVideoInfo } from '@/features/publishing'
import { push } from '@/kit/pages'
import { useFrames } from './useFrames'
import { useUpload } from './useUpload'

/** The video of a draft with its upload and its frames: the one that was just picked, or that of the edited thread */
export function useFilm(draft: CVideoEditor) {
  const upload = useUpload(draft)
  const frames = useFrames(draft)
  const picked = shallowRef<LocalVideoInfo>()
  const playUrl = ref('')

  function showPicked(video: LocalVideoInfo | '' | null) {
    if (!video) return
    picked.value = video
    // The frames leave an existing cover alone, so without this the new video would keep a picture
    // of the old one.
    draft.cover = ''
    void upload.upVideo(video)
    void takeFrames()
  }

  async function takeFrames() {
    frames.isTaking = true
    // A null answer leaves the URL empty, which yields no frames and lets the next call ask again.
    if (!picked.value) playUrl.value ||= (await postGetVideoUrl({ video_id: draft.videoId })) ?? ''
    await frames.take(picked.value?.data ?? playUrl.value)
  }

  if (draft.isEdit) void takeFrames()
  else showPicked(take('selectVideoInfo'))
  useChoice('selectVideoInfo', showPicked)

  const onChangeVideo = () => push('/community/video/select-video', { post: 1 })

  return reactive({
    upload,
    frames,
    currVideoUrl: computed(() => (picked.value ? `file://${picked.value.data}` : playUrl.value)),
    takeFrames,
    onChangeVideo,
    onUploadAgain: () => picked.value && upload.upVideo(picked.value),
  })
}
