/*
 * Derives the cover and the share card from the loaded thread. The cover is refilled by a watcher
 * on the record, and the share card is built from record and cover when its getter is called.
 */
import { computed, ref, watch } from 'vue'
import { getVideoCover } from '@/core/content/blocks/covers'
import { STATUS_TRANSCODING } from '@/core/content/enums'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import { useArticle } from '@/features/reading'
import { useScreenShare } from '@/features/sharing'
import { linkTo } from '@/kit/pages'

/** The video thread that the page was opened for, with its cover, and how it is shared */
export function useVideoThread() {
  const { newsId, record } = useArticle()
  const isTransCoding = computed(() => record.value?.status === STATUS_TRANSCODING)

  const cover = ref('')
  watch(
    () => record.value,
    async (thread) => {
      // While the video is in transcoding the cover stays as it is. A later record with another
      // status runs the watcher again and fills it.
      if (!thread || isTransCoding.value) return
      cover.value = thread.cover ? getUpImageFullUrl(thread.cover) : await getVideoCover(thread.video_id ?? '')
    },
  )

  async function describe(title: string, picture: string) {
    return {
      title,
      path: linkTo('/community/video/video-details', { id: newsId, share: 1 }),
      desc: await getTextById('video_share_wechat_content'),
      imageUrl: picture || (await getImageRoute('icon_logo')),
    }
  }
  // Until the record is there, the getter yields undefined instead of a share card.
  const { onShare } = useScreenShare(() => record.value && describe(record.value.title, cover.value))

  return { newsId, record, isTransCoding, cover, onShare }
}
