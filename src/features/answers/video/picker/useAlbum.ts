import { computed, reactive, ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { stringToJsonObject } from '@/core/base/jsonParser'
import { oneAtATime } from '@/core/use/oneAtATime'
import type { LocalVideoInfo } from '@/features/publishing'
import { toast } from '@/kit/overlays'
import { onShow } from '@/kit/pages'
import { addVideos } from '@/kit/phone/native'
import { listVideos, loadVideoLimits } from '../nativeVideos'

/** The videos of the phone, listed anew at every show, and the one that is chosen */
export function useAlbum() {
  const videoList = ref<LocalVideoInfo[]>([])
  const videoLoaded = ref(false)
  const currVeioIndex = ref(0)

  async function load() {
    videoList.value = await listVideos().catch(() => [])
    if (currVeioIndex.value >= videoList.value.length) currVeioIndex.value = 0
    videoLoaded.value = true
  }
  const loadUnderMask = oneAtATime(load, { title: '视频加载中...' })

  /** New videos come first in the album. */
  async function add() {
    const countBefore = videoList.value.length
    if (!(await addVideos?.())) return
    await load()
    if (videoList.value.length > countBefore) currVeioIndex.value = 0
    else await tellLimits()
  }

  // Closing a file dialog shows the page again, so only the first show may open one.
  onShow(async () => {
    const isFirstShow = !videoLoaded.value
    await loadUnderMask()
    if (isFirstShow && videoLoaded.value && !videoList.value.length) await add()
  })

  useEvent(eEventType.GET_VIDEO_LIST_COVER, (text) => {
    const update = stringToJsonObject<LocalVideoInfo>(text)
    if (!update) return
    videoList.value = videoList.value.map((video) => (String(video.id) === String(update.id) ? update : video))
  })

  const chosen = computed(() => videoList.value[currVeioIndex.value])
  return reactive({ videoList, videoLoaded, currVeioIndex, chosen, canAdd: Boolean(addVideos), add })
}

async function tellLimits() {
  const { minSec, maxSec, maxSize } = await loadVideoLimits()
  toast({ title: `请选择${minSec}~${maxSec}秒、${maxSize}MB以内的视频` })
}
