import { postImage } from '@/core/client/upload'
import { TipNetworkError } from '@/core/phone/nativeBridge'
import { spliceDomainUrl } from '@/core/server/config'
import { getTextById } from '@/core/tables/dataMgr'
import { actionSheet, hideLoading, showLoading } from '@/kit/overlays'
import { openCropper, type PictureSource } from './openCropper'

/**
 * Has the user take or choose a picture and cut it, and uploads it. Its stored path, or '' when nothing came of it: the
 * user gave up, or has been told why.
 */
export async function uploadPortrait(address: 'uploadDomain' | 'uploadAvatarDomain'): Promise<string> {
  const source = await chooseSource()
  const picture = source && (await openCropper(source))
  if (!picture) return ''
  showLoading({ title: '上传中' })
  const stored = await postImage(await spliceDomainUrl(address), picture).finally(hideLoading)
  if (Array.isArray(stored) && !stored.length) TipNetworkError()
  return stored[0] ?? ''
}

const SOURCES: PictureSource[] = ['camera', 'album']

async function chooseSource() {
  const ids = ['pic_select_shoot', 'pic_select_gallary', 'pic_select_cancel'] as const
  const [shoot = '', album = '', cancel] = await Promise.all(ids.map((id) => getTextById(id)))
  return SOURCES[await actionSheet([shoot, album], '', cancel)]
}
