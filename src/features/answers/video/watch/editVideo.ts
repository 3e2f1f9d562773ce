import { modifyContent } from '@/features/reading'
import { showModal } from '@/kit/overlays'
import { replace } from '@/kit/pages'
import { appInfo } from '@/kit/phone/device'

/** The first build of the app that can edit a video */
const FIRST_VERSION = 15

/** Opens the publishing screen in place of the video's page, or tells the author why that can't be. */
export const editVideo = (articleId: string, { recommend }: { recommend?: number }) =>
  modifyContent(articleId, { recommend }, async () => {
    if (appInfo().versionCode >= FIRST_VERSION)
      await replace('/community/video/publish-video', { isEdit: 1, articleId })
    else showModal({ content: '请升级VelmoraAPP使用此功能', showCancel: false, confirmText: '好的' })
  })
