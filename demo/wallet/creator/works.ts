import { newThreadType, threadItemType } from '../../../src/core/content/enums.ts'
import { sum } from '../../../src/core/format/numbers.ts'
import { type CreatorWork, eWorkPage, eWorkPost } from '../../../src/features/wallet/creator/records.ts'
import { diaryBooks } from '../../answers/diaries/books.ts'
import { type Thread, threads } from '../../reading/threads.ts'
import { LINKING_ANSWER } from './seeds.ts'

export interface Work extends Pick<CreatorWork, '_id' | 'title' | 'ts' | 'page_type' | 'sub_type' | 'bookid'> {
  by: string
  /** Those that it was seeded with */
  likes: number
  /** Its seeded reads are in proportion to this. A book is opened on the way to its entries. */
  seededFame: number
  isDeleted: boolean
}

function kindOf({ id, more, settings }: Thread) {
  if (more?.diarybook_id) return { page_type: eWorkPage.diary, bookid: more.diarybook_id }
  if (id === LINKING_ANSWER) return { page_type: eWorkPage.answer }
  if (!settings?.items?.some(({ type }) => type === threadItemType.goods)) return
  return {
    page_type: eWorkPage.post,
    sub_type: more?.type === newThreadType.VIDEO ? eWorkPost.video : eWorkPost.article,
  }
}

/** Everybody's threads that link a goods, and their diaries. Deleted ones stay, since bills name them. */
function allWorks(): Work[] {
  const written = threads().flatMap((thread): Work[] => {
    const { id: _id, title, by, likes, timestamp: ts, deleted } = thread
    const kind = kindOf(thread)
    return kind ? [{ _id, title, by, likes, seededFame: likes, ts, isDeleted: !!deleted, ...kind }] : []
  })
  const books = diaryBooks().flatMap(({ id: _id, title, by, deleted }): Work[] => {
    const entries = written.filter(({ bookid }) => bookid === _id)
    if (!entries.length) return []
    const ts = Math.min(...entries.map((entry) => entry.ts))
    const seededFame = sum(entries.map(({ likes }) => likes))
    return [{ _id, title, by, likes: 0, seededFame, ts, isDeleted: !!deleted, page_type: eWorkPage.diaryBook }]
  })
  return [...written, ...books]
}

export const workById = (id: string) => allWorks().find(({ _id }) => _id === id)

/** All that a user has ever published of them */
export const worksOf = (uid: string) => allWorks().filter(({ by }) => by === uid)
