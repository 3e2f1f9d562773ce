import { requestBody } from '@/core/client/requests'

/** The play address of a video, '' while it can't be played yet. */
export async function postGetVideoUrl({ video_id }: { video_id: string }): Promise<string> {
  const body = await requestBody('getVideoUrl', { video_id })
  return body?.play_url[0] ?? ''
}
