import { requestBody } from '@/core/client/requests'
import { getAppConfigSync } from '@/core/server/config'
import { getCdnImageFullUrl } from '@/core/server/pictures'
import type { Thumbnail } from '../records'

export const getVideoCoverDefaultUrl = () => getAppConfigSync().defaultVideoCoverUrl ?? ''

/** The cover that the video service made, or the default one. */
export async function getVideoCover(videoId: string): Promise<string> {
  return (await requestBody('getVideoUrlInfo', { video_id: videoId }))?.cover_url || getVideoCoverDefaultUrl()
}

export const getVoteCover = async (voteId: string) => `${await getCdnImageFullUrl('/static/vote.png')}?${voteId}`

/** The server's lists hold null and "null" for pictures that are gone. */
export const realThumbnails = (thumbnails?: Thumbnail[]) => (thumbnails ?? []).filter((one) => one && one !== 'null')
