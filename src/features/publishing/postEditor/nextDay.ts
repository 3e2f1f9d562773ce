import { requestBody } from '@/core/server/client'

/** The day after the last entry of a diary book; 1 for an empty book and for one that can't be read. */
export async function nextDay(book_id: string): Promise<number> {
  const allFromTheFirst = { anchor: '', book_id, page_size: 1000, is_desc: 0 }
  const entries = await requestBody('diaryList', allFromTheFirst)
  return (entries?.list.at(-1)?.date ?? 0) + 1
}
