import { getVideoCoverDefaultUrl } from '@/core/content/blocks/covers'
import type { Thumbnail } from '@/core/content/records'
import { getUpImageFullUrl } from '@/core/server/pictures'

/** The pictures of a card and how they stand in it */
export interface CardLook {
  /** beside: at the right of the text; film: a wide one under it; trio: three squares in a row */
  layout: 'none' | 'beside' | 'film' | 'trio'
  pictures: { src: string; isVideo: boolean }[]
}

/** Three pictures stand in a row; of fewer, the first stands beside the text. */
export function lookOfThumbnails(thumbnails: Thumbnail[]): CardLook {
  const [first] = thumbnails
  if (thumbnails.length > 2) return { layout: 'trio', pictures: thumbnails.slice(0, 3).map((one) => smallCopy(one)) }
  return first ? { layout: 'beside', pictures: [smallCopy(first)] } : { layout: 'none', pictures: [] }
}

export function lookOfCover(cover?: Thumbnail, isVideo?: boolean): CardLook {
  return { layout: 'film', pictures: [smallCopy(cover, isVideo)] }
}

function smallCopy(picture?: Thumbnail, isVideo = typeof picture === 'object' && picture.type === 'video') {
  const path = typeof picture === 'object' ? picture.url : picture
  return { src: path || !isVideo ? getUpImageFullUrl(path, 'icon') : getVideoCoverDefaultUrl(), isVideo }
}
