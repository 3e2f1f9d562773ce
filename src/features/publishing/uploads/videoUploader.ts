import { stringToJsonObject } from '@/core/base/jsonParser'
import { checkRsp, sendRequest } from '@/core/client/requests'
import { CallAppApi } from '@/core/phone/nativeBridge'
import { refused } from '../drafts/outcome'
import { followUpload } from './videoService'

export interface LocalVideo {
  title: string
  /** Where the file lies on the phone */
  video_path: string
  /** The name of the file */
  name: string
  category: number
}

/** How an upload goes; the sizes come with "progress", in bytes. */
export interface UploadEvent {
  event: 'progress' | 'success' | 'fail'
  upSize?: number | string
  totalSize?: number | string
}

type UploadListener = (event: UploadEvent, videoId?: string) => void

/**
 * Uploads a video of the phone, in place of a running upload. False when the server refused it, or when it was given
 * up by `signal` before the server had answered: the listener hears nothing then.
 */
export async function postVideo(video: LocalVideo, listener: UploadListener, signal?: AbortSignal): Promise<boolean> {
  const isMp4 = video.video_path.toLowerCase().endsWith('.mp4')
  const name = isMp4 ? 'createUploadVideo' : 'createUploadVideoWorkflow'
  const reply = await sendRequest(name, { title: video.title, file_name: video.name })
  if (signal?.aborted) return false
  if (!checkRsp(reply)) {
    await refused(reply.retcode)
    return false
  }
  const { UploadAuth, UploadAddress, VideoId } = reply.body
  followUpload((text) => {
    const event = stringToJsonObject<UploadEvent>(text)
    if (event?.event === 'success') listener(event, VideoId)
    if (event?.event === 'progress' || event?.event === 'fail') listener(event)
  })
  const upload = {
    uploadAuth: UploadAuth,
    uploadAddress: UploadAddress,
    videoTitle: video.title,
    videoDesc: '',
    cateId: video.category,
    filePath: video.video_path,
  }
  CallAppApi('upload_video', JSON.stringify(upload))
  return true
}

/** Gives the running upload up; its listener hears nothing more. */
export function stopUpload() {
  followUpload(() => {})
  CallAppApi('upload_video_stop', '')
}
