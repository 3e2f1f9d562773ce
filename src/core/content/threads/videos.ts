import { checkRsp, ignoreNoAnswer, sendRequest } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'

/** The play address of a video, '' while it can't be played yet. */
export async function postGetVideoUrl({ video_id }: { video_id: string }): Promise<string> {
  const reply = await sendRequest('getVideoUrl', { video_id }).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body.play_url[0] ?? ''
  if (reply) void alertErrorString(reply.retcode)
  return ''
}
