import { stringToJsonObject } from '@/core/base/jsonParser'
import { CallAppApi } from '@/core/phone/nativeBridge'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import type { LocalVideoInfo } from '@/features/publishing'

const UNPLAYABLE = /(^|\.)(ogg|swf|rm)$/i
export const FRAME_COUNT = 5

export async function loadVideoLimits() {
  return {
    minSec: await getParamValue(ParamEnum.VIDEO_MIN_SECONDS),
    maxSec: await getParamValue(ParamEnum.VIDEO_MAX_SECONDS),
    maxSize: await getParamValue(ParamEnum.VIDEO_MAX_MEGABYTES),
  }
}

/** The videos of the phone that can be published */
export async function listVideos() {
  const videos = await askForList<LocalVideoInfo>('get_video_list', await loadVideoLimits())
  return videos.filter(({ data }) => !UNPLAYABLE.test(data))
}

/** The paths of still pictures from a video, which may also lie on the web */
export const cutFrames = (viedoPath: string) =>
  askForList<string>('get_video_covers', { viedoPath, frames: FRAME_COUNT })

/** The list is empty when the module answers something else, and in the web edition, which has no module. */
async function askForList<Item>(message: string, argument: object): Promise<Item[]> {
  const answer = new Promise<string>((resolve) => CallAppApi(message, JSON.stringify(argument), resolve))
  const list = stringToJsonObject<Item[]>(await answer.catch(() => '[]'))
  return Array.isArray(list) ? list : []
}
