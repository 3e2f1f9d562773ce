/*
 * Holds what can be done with a diary book: loading it, telling whether the user has collected it,
 * switching that, and opening the editor for its next entry. An empty id counts as a missing book
 * without a request.
 */
import { stringToJsonObject } from '@/core/base/jsonParser'
import { requestRecord } from '@/core/client/requests'
import type { DiaryBookInfo } from '@/core/content/diaries/records'
import { articleClass } from '@/core/content/enums'
import { isMarked } from '@/core/content/people/marks'
import { collectOperate } from '@/core/content/people/social'
import { EditorType } from '@/core/content/writing/editorType'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { MISSING } from '@/core/use/useRecord'
import { type QueryOf, replace } from '@/kit/pages'
import { decode } from '@/kit/pages/address'

/** A load for useRecord. */
export const loadBook = async (book_id: string) => (book_id ? requestRecord('dirayBookDetail', { book_id }) : MISSING)

export const isCollected = (id: string, { is_fav }: DiaryBookInfo) => isMarked('collection', id, is_fav)

/**
 * Sends the opposite of the present state: 0 for a collected book, 1 for one that isn't.
 */
export const collectBook = (id: string, book: DiaryBookInfo) =>
  collectOperate(id, articleClass.diaryBook, isCollected(id, book) ? 0 : 1)

/** Opens the editor for the next entry in place of the page. The query hands the book's partition and tags on. */
export async function writeEntry(
  id: string,
  title: string,
  { categoryId, tagContent }: QueryOf<'/community/diary-detail/diary-detail'>,
  isFirst = false,
) {
  // When the check fails, the editor isn't opened.
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  await replace('/community/post/post', {
    editorType: EditorType.Diary,
    categoryId,
    tagContent: JSON.stringify(tagsOf(tagContent)),
    diary_book_id: id,
    diary_book_title: title,
    isNeedNavigateBack: isFirst ? 0 : 1,
  })
}

/**
 * The query holds the tags as encoded JSON, so they are decoded before they are parsed. What
 * parses to something other than a list, such as {"a":1}, becomes an empty list, and so does an
 * absent value through the default.
 */
function tagsOf(tagContent = '[]') {
  const tags = stringToJsonObject(decode(tagContent))
  return Array.isArray(tags) ? tags : []
}
