import { getCdnImageFullUrl } from '@/core/format/pictures'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { getAppConfigSync } from '@/core/server/config'

export const getVideoCoverDefaultUrl = () => getAppConfigSync().defaultVideoCoverUrl ?? ''

/** The cover that the video service made, or the default one. */
export async function getVideoCover(videoId: string): Promise<string> {
  try {
    const { data } = await sendRequest<{ cover_url?: string }>(command.getVideoUrlInfo, { video_id: videoId })
    return (checkRsp(data) && data.body.cover_url) || getVideoCoverDefaultUrl()
  } catch {
    return getVideoCoverDefaultUrl()
  }
}

export const getVoteCover = async (voteId: string) => `${await getCdnImageFullUrl('/static/vote.png')}?${voteId}`
