/*
 * Leads from the choice of a picture to the path of its cropped square: permission for the album,
 * the system's chooser, the cropper overlay, then the cut. Each step runs only if the one before
 * gave something, and giving up at any of them ends in ''.
 */
import { checkAndRequestAndroidPermission } from '@/core/phone/permissionMgr'
import { toast } from '@/kit/overlays'
import { fetchForTap } from '@/kit/overlays/lateCode'
import { openOverlay } from '@/kit/overlays/shown'
import { chooseImages, cropPicture, imageInfo, type Square } from '@/kit/phone/media'
import { CROPPED_SIZE } from './square'

const ALBUM = 'android.permission.WRITE_EXTERNAL_STORAGE'

export type PictureSource = 'camera' | 'album'

/** Lets the user take or choose a picture and cut a square out of it. Its path, or '' when nothing came of it. */
export async function openCropper(source: PictureSource): Promise<string> {
  if (source === 'album' && !(await mayOpenAlbum())) return ''
  const [path] = await chooseImages({ count: 1, source })
  // Without a path the cropper's code isn't even fetched.
  const cropper = path && (await fetchForTap(() => import('./ImageCropper.vue')))
  if (!cropper) return ''
  try {
    const size = await imageInfo(path)
    // The overlay's result settles the promise; undefined means that no square was chosen.
    const square = await new Promise<Square | undefined>((resolve) =>
      openOverlay(cropper.default, { path, size }, resolve),
    )
    // The await keeps a failed cut inside the try, so that it ends in the toast too.
    return square ? await cropPicture(path, square, CROPPED_SIZE) : ''
  } catch {
    toast({ title: '图片打不开，请换一张' })
    return ''
  }
}

const mayOpenAlbum = () =>
  new Promise<boolean>((resolve) => {
    const explanation = '我们需要您的授权才可以访问您的相册。'
    // Only the answer 1 counts as a grant; with any other the album stays closed.
    checkAndRequestAndroidPermission(ALBUM, explanation, (answer) => resolve(answer === 1))
  })
