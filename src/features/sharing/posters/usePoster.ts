import { shallowRef } from 'vue'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { convertShortUrl } from '@/core/share/shareLinks'
import { oneAtATime } from '@/core/use/oneAtATime'
import { tryToLoad } from '@/core/use/tryToLoad'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { loadPicture } from '@/kit/phone/media'

/** Makes a poster under the loading mask. `draw` answers the path of the picture on the upload server. */
export function usePoster(draw: () => Promise<string | undefined>, onFailure?: () => void) {
  /** The address of the poster, once it can be shown */
  const tempFilePath = shallowRef('')

  async function drawAndLoad() {
    const path = await draw()
    if (!path) return
    const address = getUpImageFullUrl(path)
    await loadPicture(address)
    return address
  }

  const make = oneAtATime(
    async () => {
      tempFilePath.value = (await tryToLoad(drawAndLoad)) ?? ''
      if (tempFilePath.value) return
      toast({ title: '海报生成失败，请重试' })
      onFailure?.()
    },
    { title: '海报生成中' },
  )

  return { tempFilePath, make }
}

/** The record that was left for a poster page, with its link made short. It is missing without that content. */
export const usePosterDetail = (content: 'goods' | 'list') =>
  useRecord(async () => {
    const detail = getTemporaryConfig('posterDetail')
    if (!detail?.[content]) return MISSING
    return { ...detail, webPageUrl: await convertShortUrl(detail.webPageUrl) }
  })
