import { checkRsp, command, sendRequest } from '@/core/server/client'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type Query, replace } from '@/kit/pages'
import type { ArticleDetail, DiaryBook } from './records'

type Renamed = 'contentHtml' | 'like_count' | 'comment_count' | 'is_collect' | 'author_info' | 'book'

/** An entry of a diary book as the server gives it */
interface DiaryEntry extends Omit<ArticleDetail, Renamed> {
  diarybook_id?: string
  content_html: string
  comments: number
  likes: number
  is_fav: number
}

function askForEntry(diary_id: string, { circle_id = '', is_desc = '1' }: Query) {
  return sendRequest<DiaryEntry>(command.diaryDetail, { diary_id, circle_id, is_desc: Number(is_desc) })
}

/** The entry of a page with its book, or the code for which there is none */
export async function fetchDiary(query: Query): Promise<ArticleDetail | { error_code: number }> {
  const { id = '', bid = '', category = '' } = query
  const { data: entry } = await askForEntry(id, query)
  if (!checkRsp(entry)) return { error_code: entry.retcode }
  const { content_html: contentHtml, likes, comments, is_fav, diarybook_id, ...detail } = entry.body

  const book_id = diarybook_id || bid
  const { data: book } = await sendRequest<Omit<DiaryBook, 'id'>>(command.dirayBookDetail, { book_id })
  if (!checkRsp(book)) return { error_code: book.retcode }
  return {
    ...detail,
    contentHtml,
    like_count: likes,
    comment_count: comments,
    is_collect: is_fav,
    category,
    author_info: book.body.author_info,
    book: { ...book.body, id: book_id },
  }
}

const WHOLE_BOOK = { anchor: '', page_size: 1000, is_desc: 0 }

/** The ids of the entries of a book, the first day first; none when they could not be loaded */
export async function entriesOf(book_id: string): Promise<string[]> {
  const query = { book_id, ...WHOLE_BOOK }
  const reply = await sendRequest<{ list: { id: string }[] }>(command.diaryList, query).catch(() => null)
  return checkRsp(reply?.data) ? reply.data.body.list.map(({ id }) => id) : []
}

/** Shows another entry of the book in place of this page. */
export const goToOtherDiary = oneAtATime(async (id: string, query: Query) => {
  const { data } = await askForEntry(id, query)
  if (!checkRsp(data)) return
  const { comments, likes } = data.body
  const { bid = '', category = '', is_desc = '1' } = query
  const entry = `bid=${bid}&id=${id}&category=${category}&comments=${comments}&likes=${likes}`
  await replace(`/pages/index/news/news?${entry}&form=diary&is_desc=${is_desc}`)
})
