import { requestBody, sendChange, sendReport, sendRequest, submit } from '@/core/client/requests'
import { getArticleTypeById } from '@/core/content/threads/articles'
import { getAppConfig } from '@/core/server/config'
import { request } from '@/core/server/httpClient'
import { userInfo } from '@/core/session/userInfo'
import type { PosterLayout } from './posterLayout'

/** Marks a link with the user who shares it. */
export function addShareUser(url: string): string {
  const unmarked = url.replace(/([?&])url_share_user_id=[^&]*&?/, '$1').replace(/[?&]$/, '')
  return `${unmarked}${unmarked.includes('?') ? '&' : '?'}url_share_user_id=${userInfo.getUid ?? ''}`
}

/** The short form of a link that the user shares, or the long one when there is none. */
export async function convertShortUrl(url: string): Promise<string> {
  const marked = addShareUser(url)
  return (await requestBody('convertShortUrl', { url: marked }))?.s_url ?? marked
}

// By the link with its sharer: after another login the old short form would credit the former user.
const shortUrls = new Map<string, string>()
const requests = new Map<string, Promise<void>>()

/** Asks for the short form of a link once, and ends when it is there. */
export function reqShortUrl(url: string): Promise<void> {
  const marked = addShareUser(url)
  const request = requests.get(marked) ?? convertShortUrl(url).then((short) => void shortUrls.set(marked, short))
  requests.set(marked, request)
  return request
}

/** The short form of a link, once reqShortUrl has brought it. */
export const getShortUrl = (url: string) => shortUrls.get(addShareUser(url))

/** Has the server draw a poster, and answers the path of the picture. */
export async function requestPoster(layout: PosterLayout): Promise<string> {
  const { temPosterFileUpload } = await getAppConfig()
  const paths = await request<string[]>({ baseUrl: temPosterFileUpload, data: layout })
  const path = Array.isArray(paths) && paths[0]
  if (!path) throw new Error('The poster was not drawn')
  return path
}

/** Kinds of shared pages by the first part of their id; the others are told by its first letter. */
const PAGE_TYPES: Record<string, number> = { dib: 13, d: 12, i: 16 }

const REPORT_DELAY = 800

/** Tells the server that a shared page was opened. */
export function setInfoFromArticle(pageId: string, shareUserId: string, itemId = '') {
  const pageType = PAGE_TYPES[pageId.split('_')[0] ?? ''] ?? getArticleTypeById(pageId)
  const data = { page_id: pageId, page_type: pageType, share_user_id: shareUserId, item_id: itemId }
  setTimeout(() => sendReport('cmdbrowseShare', data), REPORT_DELAY)
}

/** Counts the visit of a page whose query names the user who shared it. */
export function vistorShare({ url_share_user_id: share_uid }: { url_share_user_id?: string }) {
  if (share_uid) sendReport('shopShareBrowse', { share_uid })
}

/** The kind of the page on which goods were shared: 1 a thread, 2 any other. */
export const sharedPageType = (pageId: string) => (pageId.startsWith('t') ? 1 : 2)

/** Tells the server that goods were shared, from a page or on their own. */
export function sendShareSuccess(itemId?: string, pageId = '') {
  if (!itemId) return
  const pageType = pageId ? sharedPageType(pageId) : 0
  sendChange('cmdMarketShareRecord', { item_id: itemId, page_id: pageId, page_type: pageType, extra: {} })
}

/** What a distributor gives away, in yuan, to those who buy the shared goods. */
export interface MarketShare {
  item_id: string
  cash_back: number
  page_id: string
}

/** Not used yet. Makes a share with cash back and answers its id. */
export async function marketShareCash({ item_id, cash_back, page_id }: MarketShare): Promise<string | undefined> {
  const data = { item_id, cash_back, page_id, page_type: sharedPageType(page_id) }
  return (await submit('marketShareCash', data))?.share_id
}

/**
 * Not used yet. Makes a share with a coupon. The caller gets the whole reply, as it has messages of its own for some
 * codes.
 */
export function marketShareCoupon({ item_id, cash_back, page_id }: MarketShare) {
  const data = { item_id, coupon_value: cash_back, page_id, page_type: sharedPageType(page_id) }
  return sendRequest('marketShareCoupon', data)
}
