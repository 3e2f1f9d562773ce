import { requestBody } from '@/core/client/requests'

const WHOLE_BOOK = { anchor: '', page_size: 1000, is_desc: 0 }

/** The entries of a diary book, the first day first; nothing when they could not be loaded */
export const allEntries = async (book_id: string) => (await requestBody('diaryList', { book_id, ...WHOLE_BOOK }))?.list
