import { requestBody } from '@/core/client/requests'
import { goArticleDetail } from '../threads/openThread'

/** Opens an entry of which only the id is known, at a floor if one is given. Its page needs the book and the partition. */
export async function openDiaryEntry(diary_id: string, floor?: number) {
  const entry = await requestBody('diaryDetail', { diary_id, circle_id: '', is_desc: 0 })
  const book = entry && (await requestBody('dirayBookDetail', { book_id: entry.book_id }))
  const category = book?.tag_dist?.[0] ?? 0
  if (book) goArticleDetail(diary_id, { bid: entry.book_id, category, form: 'diary', floor })
}
