/*
 * Turns a picked phone video into a block of the text: its thumbnail is uploaded, then the file,
 * and what comes back is inserted through the target. Videos arrive in two ways: a reply may start
 * with one already chosen, and the picker hands over later ones through `useChoice`. The returned
 * function only checks the limit and opens the picker.
 */
import { onMounted } from 'vue'
import { EditorType } from '@/core/content/writing/editorType'
import { take } from '@/core/session/temporaryConfig'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useChoice } from '@/core/use/useChoice'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import type { LocalVideoInfo } from '../../records'
import { upVideoImage } from '../../uploads/pictures'
import { uploadVideo } from '../../uploads/uploadVideo'
import type { PostDraft } from '../openDraft'
import { countOf, type MediaTarget } from './mediaTarget'

const MOST_VIDEOS = 5

/** Opens the video picker; the chosen video comes into the text when the user is back. A reply may begin with one. */
export function useVideos(draft: PostDraft, target: MediaTarget) {
  const insert = oneAtATime(
    async ({ title, displayName: name, data, thumbnailData }: LocalVideoInfo) => {
      const thumbnail = thumbnailData ? `file://${thumbnailData}` : ''
      // The file upload starts only after both covers are done; if either rejects, no video is
      // sent.
      const [cover, tempCover] = await Promise.all([
        upVideoImage(thumbnail, 'uploadDomain'),
        upVideoImage(thumbnail, 'videoCoverUpload'),
      ])
      const videoId = await uploadVideo({ title, name, video_path: data, category: 0 })
      // An empty id inserts nothing.
      if (videoId) target.value?.insert({ type: 'video', videoId, cover, tempCover })
    },
    { title: '上传视频中' },
  )

  if (draft.type === EditorType.Reply && draft.selectVideo) {
    const video = take('selectVideoInfo')
    // The flag is used up here, so opening the same draft again does not start with a video a
    // second time.
    draft.selectVideo = false
    onMounted(() => video && insert(video))
  }
  useChoice('selectVideoInfo', (video) => video && insert(video))

  return async function addVideo() {
    if (countOf('video', draft) >= MOST_VIDEOS) return toast({ title: `您最多只能插入${MOST_VIDEOS}个视频` })
    await push('/community/video/select-video', { post: 1 })
  }
}
