import { checkRsp, command, sendRequest } from '@/core/server/client'

/** The day after the last entry of a diary book; 1 for an empty book and for one that can't be read. */
export async function nextDay(book_id: string): Promise<number> {
  const allFromTheFirst = { anchor: '', book_id, page_size: 1000, is_desc: 0 }
  const response = await sendRequest<{ list: { date: number }[] }>(command.diaryList, allFromTheFirst).catch(() => null)
  return checkRsp(response?.data) ? (response.data.body.list.at(-1)?.date ?? 0) + 1 : 1
}
