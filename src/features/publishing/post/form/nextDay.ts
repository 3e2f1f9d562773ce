import { allEntries } from '@/core/content/diaries/allEntries'

/** The day after the last entry of a diary book; 1 for an empty book and for one that can't be read. */
export async function nextDay(book_id: string): Promise<number> {
  return ((await allEntries(book_id))?.at(-1)?.date ?? 0) + 1
}
