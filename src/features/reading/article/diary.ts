/*
 * Loads a diary entry with its book and shapes both into the `ArticleDetail` that other articles
 * have. The entry has to be asked for first, since its answer may name the book.
 */
import { checkRsp, requestBody, requestReply } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type QueryOf, replace } from '@/kit/pages'
import type { ArticleDetail } from '../records'

type ArticleQuery = QueryOf<'/pages/index/news/news'>

/**
 * Query values are strings, so '0' is sent as 0; without a value the order is sent as 1.
 */
const entryQuery = (diary_id: string, { circle_id = '', is_desc = '1' }: ArticleQuery) => ({
  diary_id,
  circle_id,
  is_desc: Number(is_desc),
})

/** The entry of a page with its book, or the code for which there is none */
export async function fetchDiary(query: ArticleQuery): Promise<ArticleDetail | { error_code: number }> {
  const { id = '', bid = '', category = '' } = query
  const entry = await requestReply('diaryDetail', entryQuery(id, query))
  if (!checkRsp(entry)) return { error_code: entry.retcode }
  // The entry names some fields differently from an article; these are picked out and renamed
  // below, and the rest passes through.
  const { content_html: contentHtml, likes, comments, is_fav, diarybook_id, ...detail } = entry.body

  // `||` also lets an empty id fall back to the book of the query.
  const book_id = diarybook_id || bid
  const book = await requestReply('dirayBookDetail', { book_id })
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

/** Shows another entry of the book in place of this page. */
export const goToOtherDiary = oneAtATime(async (id: string, query: ArticleQuery) => {
  const entry = await requestBody('diaryDetail', entryQuery(id, query))
  // The page stays as it is when the entry can't be loaded.
  if (!entry) return
  const { comments, likes } = entry
  const { bid = '', category = '', is_desc = '1' } = query
  await replace('/pages/index/news/news', { bid, id, category, comments, likes, form: 'diary', is_desc })
})
