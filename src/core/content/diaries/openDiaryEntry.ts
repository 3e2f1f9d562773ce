import { goArticleDetail } from '@/core/app/appHelpers'
import { submit } from '@/core/server/client'

/** Opens an entry of which only the id is known. Its page also needs the book and the book's partition. */
export async function openDiaryEntry(diary_id: string) {
  const entry = await submit('diaryDetail', { diary_id, circle_id: '', is_desc: 0 })
  const book = entry && (await submit('dirayBookDetail', { book_id: entry.book_id }))
  if (book) goArticleDetail(diary_id, { bid: entry.book_id, category: book.tag_dist?.[0] ?? 0, form: 'diary' })
}
