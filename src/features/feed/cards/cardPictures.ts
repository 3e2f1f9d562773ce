import { getVideoCoverDefaultUrl } from '@/core/content/blocks/covers'
import { newThreadType } from '@/core/content/enums'
import type { Thumbnail } from '@/core/content/records'
import { getUpImageFullUrl } from '@/core/format/pictures'

interface Content {
  type: number
  cover?: Thumbnail
  thumbnails: Thumbnail[]
}

export interface CardPictures {
  /** beside: at the right of the text; film: a wide one under it; trio: three squares in a row */
  layout: 'none' | 'beside' | 'film' | 'trio'
  pictures: { src: string; isVideo: boolean }[]
}

/** The pictures of a card and how they stand in it. */
export function cardPictures({ type, cover, thumbnails }: Content): CardPictures {
  const { VIDEO, ASK, answer } = newThreadType
  const [first] = thumbnails
  if (thumbnails.length > 2 && type !== ASK)
    return { layout: 'trio', pictures: thumbnails.slice(0, 3).map((one) => smallCopy(one)) }
  if (type === ASK || type === answer) return { layout: 'none', pictures: [] }
  if (type === VIDEO) return { layout: 'film', pictures: [smallCopy(cover, true)] }
  if (cover) return { layout: 'film', pictures: [smallCopy(cover)] }
  return first ? { layout: 'beside', pictures: [smallCopy(first)] } : { layout: 'none', pictures: [] }
}

function smallCopy(picture?: Thumbnail, isVideo = typeof picture === 'object' && picture.type === 'video') {
  const path = typeof picture === 'object' ? picture.url : picture
  return { src: path || !isVideo ? getUpImageFullUrl(path, 'icon') : getVideoCoverDefaultUrl(), isVideo }
}
