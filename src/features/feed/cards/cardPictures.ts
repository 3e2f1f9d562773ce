/*
 * Picks a card's look by the first rule that fits, so the order of the checks matters.
 */
import { type CardLook, lookOfCover, lookOfThumbnails } from '@/components/cards/cardLook'
import { newThreadType } from '@/core/content/enums'
import type { Thumbnail } from '@/core/content/records'

interface Content {
  type: number
  cover?: Thumbnail
  thumbnails: Thumbnail[]
}

/** Which pictures a feed card shows. */
export function cardPictures({ type, cover, thumbnails }: Content): CardLook {
  const { VIDEO, ASK, answer } = newThreadType
  // Comes first, so an answer or a video with three thumbnails shows them, while a question falls
  // through to no pictures.
  if (thumbnails.length > 2 && type !== ASK) return lookOfThumbnails(thumbnails)
  if (type === ASK || type === answer) return lookOfThumbnails([])
  if (type === VIDEO) return lookOfCover(cover, true)
  return cover ? lookOfCover(cover) : lookOfThumbnails(thumbnails)
}
