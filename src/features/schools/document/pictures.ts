import { getAppConfigSync } from '@/core/server/config'
import { getImageFullUrl } from '@/core/server/pictures'

/** The address of a picture of a school's document; the servers are known once that has arrived. */
export const pictureUrl = (path: string) => getImageFullUrl(getAppConfigSync().feedsImageBaseUrl ?? '', path)

/** The gallery names thumbnails. */
export const fullPictureUrl = (path: string) => pictureUrl(path.replace('_icon', ''))
