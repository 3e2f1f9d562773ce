import { ignoreNoAnswer } from '@/core/server/client'
import { requestOrAlert } from '@/core/server/requestOrAlert'

/** The play address of a video, '' while it can't be played yet. */
export async function postGetVideoUrl({ video_id }: { video_id: string }): Promise<string> {
  const body = await requestOrAlert('getVideoUrl', { video_id }).catch(ignoreNoAnswer)
  return body?.play_url[0] ?? ''
}
