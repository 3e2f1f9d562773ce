import { postImage } from '@/core/client/upload'
import { getVideoCoverDefaultUrl } from '@/core/content/blocks/covers'
import { getAppConfig } from '@/core/server/config'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { toast } from '@/kit/overlays'

export const tellUploadFailed = () => toast({ title: '上传失败，请重新上传！' })

/** Uploads a picture for a text and answers its address; '' when that failed, of which the user has been told. */
export async function upImage(file: string): Promise<string> {
  const stored = await postImage((await getAppConfig()).uploadDomain, file)
  if (stored === '') return ''
  if (stored[0]) return getUpImageFullUrl(stored[0])
  tellUploadFailed()
  return ''
}

type UploadAddress = 'uploadDomain' | 'videoCoverUpload'

/** Uploads a picture and answers its stored path; '' when that failed. */
export async function uploadPicture(file: string, address: UploadAddress = 'uploadDomain'): Promise<string> {
  const [path = ''] = await postImage((await getAppConfig())[address], file)
  return path
}

/** Uploads a picture of a video and answers its address, or that of the default cover. */
export async function upVideoImage(file: string, address: UploadAddress): Promise<string> {
  const path = await uploadPicture(file, address)
  return path ? getUpImageFullUrl(path) : getVideoCoverDefaultUrl()
}
