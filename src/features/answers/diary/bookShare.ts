/*
 * Builds what is shared of a diary book. `shareOf` gathers the title, text and picture, and takes
 * the path from `getSharePath`, which adds promotion values for one way of arriving.
 */
import type { DiaryBookInfo } from '@/core/content/diaries/records'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { userInfo } from '@/core/session/userInfo'
import type { ShareData } from '@/core/share/share'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import { linkTo, type QueryOf } from '@/kit/pages'

type BookQuery = QueryOf<'/community/diary-detail/diary-detail'>

/** A distributor who came from the goods that she promotes shares the book under her name. */
export function getSharePath({ book_id = '', categoryId = '', come_from }: BookQuery, authorUid: string) {
  // A book by u1 that u2 shares gets creator_uid=u1 and share_uid=u2.
  const promotion = { creator_uid: authorUid, share_uid: userInfo.getUid, page_id: book_id, page_type: 2 }
  return linkTo('/community/diary-detail/diary-detail', {
    book_id,
    share: 1,
    categoryId,
    ...(come_from === 'extender' && promotion),
  })
}

/**
 * The book's first picture is used, and the logo when it has none.
 */
export async function shareOf({ title, author_info, pic_list: [picture] }: DiaryBookInfo, query: BookQuery) {
  return {
    path: getSharePath(query, author_info.uid),
    title: `家长日记: ${title}`,
    desc: await getTextById('look_at_study_diary'),
    imageUrl: picture ? getUpImageFullUrl(picture) : await getImageRoute('icon_logo'),
  } satisfies ShareData
}
