import { getVideoCoverDefaultUrl } from '@/core/content/blocks/covers'
import { postImage } from '@/core/content/clientThread'
import { getUpImageFullUrl } from '@/core/format/pictures'
import { getAppConfig } from '@/core/server/config'

/** Uploads a picture of the phone and answers its stored path, '' when there is none. */
export async function uploadPicture(file: string, address: 'uploadDomain' | 'videoCoverUpload' = 'uploadDomain') {
  const [path = ''] = await postImage((await getAppConfig())[address], file)
  return path
}

/** Uploads a picture for a text and answers its address, '' when there is none. */
export async function upImage(file: string): Promise<string> {
  const path = await uploadPicture(file)
  return path && getUpImageFullUrl(path)
}

/** Uploads the picture that stands for a video in the editor. */
export async function upVideoImage(file: string): Promise<string> {
  const path = await uploadPicture(file, 'videoCoverUpload')
  return path ? getUpImageFullUrl(path) : getVideoCoverDefaultUrl()
}
