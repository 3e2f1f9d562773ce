import { requestBody } from '@/core/client/requests'

/** The play address of a video, '' while it is being transcoded, and nothing after a failure. */
export async function postGetVideoUrl({ video_id }: { video_id: string }): Promise<string | undefined> {
  const body = await requestBody('getVideoUrl', { video_id })
  return body && (body.play_url[0] ?? '')
}
