import { formatPrice } from '@/core/format/money'
import { getH5PageFullUrl } from '@/core/server/config'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { userInfo } from '@/core/session/userInfo'
import { eShareType } from '@/core/share/enums'
import { EasyShare, type ShareData, type ShareItem } from '@/core/share/share'
import { getShortUrl, reqShortUrl } from '@/core/share/shareLinks'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import type { PosterArticle, PosterDetail } from '@/features/sharing'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import type { ProductDetail } from '../records'

/** What a distributor's link opens */
export const ePromotionPage = { goods: 0, article: 1, diary: 2 } as const

/** An article or a diary book that links a goods, and that a distributor's link opens in place of it. */
export interface PromotedPage {
  id: string
  /** An ePromotionPage */
  type: number
  creatorUid?: string
  /** Left out, it is shared with the texts of the goods. */
  texts?: Omit<ShareData, 'path'>
  /** What its poster shows; nothing after a failure. */
  loadArticle(): Promise<PosterArticle | undefined>
}

/** What a distributor shares. */
export interface Promotion {
  goods: ProductDetail
  page?: PromotedPage
  /** The promotion record that is shared again */
  shareId?: string
}

const sharedPage = ({ id }: ProductDetail) => `/mall-sub-pack/mall-product-detail?productId=${id}&share=1`

export const plainPath = (goods: ProductDetail) => `${sharedPage(goods)}&isOnlineEdu=${goods.is_online_edu}`

function promotedPath({ id, type, creatorUid }: PromotedPage) {
  const route =
    type === ePromotionPage.diary ? '/community/diary-detail/diary-detail?book_id' : '/pages/index/news/news?id'
  return `${route}=${id}&share=1${creatorUid ? `&creator_uid=${creatorUid}` : ''}`
}

/** The link by which the user earns commission. It gives nothing away, so the coupon stays empty. */
const distributorPath = ({ goods, page, shareId = '' }: Promotion) =>
  `${page ? promotedPath(page) : sharedPage(goods)}&share_uid=${userInfo.getUid}&share_id=${shareId}&coupon_id=`

/** Where a distributor shares a goods that has reviews, or one of those reviews. */
export const openPromotionPage = ({ id }: Pick<ProductDetail, 'id'>) =>
  push('/mall-sub-pack/extend-goods/extend-goods-2nd', { id, isShow: 1 })

const pictureOf = async ({ ppt: [first] }: ProductDetail) =>
  first ? getUpImageFullUrl(first) : getImageRoute('icon_logo')

export async function shareDataOf(goods: ProductDetail, path: string): Promise<ShareData> {
  const { title, price, ori_price } = goods
  return {
    path,
    title: await (ori_price > price
      ? getTextById('share_wechat_course', [title, formatPrice(price), formatPrice(ori_price)])
      : getTextById('share_wechat_course2', [title, formatPrice(price)])),
    desc: await getTextById('share_wechat_course_summary'),
    imageUrl: await pictureOf(goods),
  }
}

export async function promotionDataOf(promotion: Promotion): Promise<ShareData> {
  const { goods, page } = promotion
  const path = distributorPath(promotion)
  return page?.texts ? { ...page.texts, path } : shareDataOf(goods, path)
}

/** The long link where it could not be made short. The server is asked once for each link. */
export async function shortLinkOf(promotion: Promotion): Promise<string> {
  const url = getH5PageFullUrl(distributorPath(promotion))
  await reqShortUrl(url)
  return getShortUrl(url) ?? url
}

export async function shareAsDistributor({ type }: ShareItem, promotion: Promotion, copy_url_with_title = false) {
  const { path, title, desc, imageUrl } = await promotionDataOf(promotion)
  const short_url = type === eShareType.copyUrl ? await shortLinkOf(promotion) : undefined
  const { goods, page } = promotion
  const target = { type, short_url, copy_url_with_title }
  await EasyShare(target, title, desc, imageUrl, getH5PageFullUrl(path), page?.id, userInfo.getUid, goods.id)
}

/** What a distributor's poster shows; nothing when the content of its page could not be loaded. */
export async function posterDetailOf(promotion: Promotion): Promise<PosterDetail | undefined> {
  const { goods, page } = promotion
  const list = await page?.loadArticle()
  if (page && !list) return
  return {
    goods: { title: goods.title, price: formatPrice(goods.price), ppt: [await pictureOf(goods)] },
    list,
    webPageUrl: await shortLinkOf(promotion),
  }
}

export const tellShareFailed = () => toast({ title: '分享失败，请重试' })
