import { checkAndRequestAndroidPermission } from '@/core/phone/permissionMgr'
import { fetchCode } from '@/kit/browser/fetchCode'
import { toast } from '@/kit/overlays'
import { openOverlay } from '@/kit/overlays/shown'
import { chooseImages, cropPicture, imageInfo, type Square } from '@/kit/phone/media'
import { CROPPED_SIZE } from './square'

const ALBUM = 'android.permission.WRITE_EXTERNAL_STORAGE'

export type PictureSource = 'camera' | 'album'

/** Lets the user take or choose a picture and cut a square out of it. Its path, or '' when nothing came of it. */
export async function openCropper(source: PictureSource): Promise<string> {
  if (source === 'album' && !(await mayOpenAlbum())) return ''
  const [path] = await chooseImages({ count: 1, source })
  if (!path) return ''
  try {
    const square = await chooseSquare(path)
    return square ? await cropPicture(path, square, CROPPED_SIZE) : ''
  } catch {
    toast({ title: '图片打不开，请换一张' })
    return ''
  }
}

const mayOpenAlbum = () =>
  new Promise<boolean>((resolve) => {
    const explanation = '我们需要您的授权才可以访问您的相册。'
    checkAndRequestAndroidPermission(ALBUM, explanation, (answer) => resolve(answer === 1))
  })

async function chooseSquare(path: string) {
  const [{ default: ImageCropper }, size] = await Promise.all([
    fetchCode(() => import('./ImageCropper.vue')),
    imageInfo(path),
  ])
  return new Promise<Square | undefined>((resolve) => openOverlay(ImageCropper, { path, size }, resolve))
}
