/*
 * Builds what a shared article shows and links to, and reports visits that come from such links.
 * `onShare` reads the content blocks once and uses them for both the summary and the picture. It
 * then turns the path from `sharePath` into a full address and hands everything to `EasyShare`.
 */
import { type ContentBlock, getAnswerContentBreviary, isPicture, readBlocks } from '@/core/content/blocks/contentText'
import { getH5PageFullUrl } from '@/core/server/config'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { EasyShare, type ShareItem } from '@/core/share/share'
import { setInfoFromArticle, vistorShare } from '@/core/share/shareLinks'
import { getImageRoute } from '@/core/tables/dataMgr'
import type { QueryOf } from '@/kit/pages'
import type { ArticleDetail } from '../records'

const PAGE = '/pages/index/news/news'
type ArticleQuery = QueryOf<typeof PAGE>
const LONGEST_SUMMARY = 60

/** Tells the server when the page was opened by a shared link. */
export function reportVisit(newsId: string, query: ArticleQuery) {
  const { share, share_uid, url_share_user_id = '' } = query
  // This report needs a `share` without a `share_uid`; the call below it runs for any query.
  if (share !== undefined && share_uid === undefined) setInfoFromArticle(newsId, url_share_user_id)
  vistorShare(query)
}

/** Shares the article through the channel that the user chose. */
export async function onShare({ type }: ShareItem, newsId: string, article: ArticleDetail, query: ArticleQuery) {
  // Content that can't be read counts as no blocks, so sharing goes on with the thumbnail or the
  // logo.
  const blocks = readBlocks(article.contentHtml) ?? []
  const summary = getAnswerContentBreviary(blocks).slice(0, LONGEST_SUMMARY)
  const picture = await pictureOf(article, blocks)
  const url = getH5PageFullUrl(sharePath(newsId, article, query))
  await EasyShare({ type }, article.title, summary, picture, url, newsId, article.author_info.uid)
}

/**
 * An entry is linked together with its book, which the page needs to load it: 'd1' in book 'd9'
 * gives `bid=d9` and `id=d1`. Place, source and category are left out then.
 */
export function sharePath(newsId: string, { book, category }: ArticleDetail, { index, source }: ArticleQuery): string {
  if (book) return `${PAGE}?bid=${book.id}&form=diary&share=1&id=${newsId}&page_id=${book.id}&page_type=2`
  // A missing index becomes NaN, which is not above 0, so it is dropped just like '0'.
  const place = Number(index) > 0 ? `&index=${Number(index)}` : ''
  const origin = source === undefined ? '' : `&source=${source}`
  return `${PAGE}?id=${newsId}&share=1${place}${origin}${category ? `&partitionId=${category}` : ''}`
}

/** Without a thumbnail it is the text's second picture, since the first is often only a banner. */
function pictureOf({ thumbnails: [thumbnail] = [] }: ArticleDetail, blocks: ContentBlock[]) {
  // A thumbnail comes either as a plain string or as an object with a `url`.
  if (thumbnail) return getUpImageFullUrl(typeof thumbnail === 'string' ? thumbnail : thumbnail.url)
  const [, second] = blocks.filter(isPicture)
  return second ? getUpImageFullUrl(second.content) : getImageRoute('icon_logo')
}
