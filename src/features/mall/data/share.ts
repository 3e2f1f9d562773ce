import { formatPrice } from '@/core/format/money'
import { getUpImageFullUrl } from '@/core/format/pictures'
import { EasyShare, type ShareData, type ShareItem } from '@/core/share/share'
import { getH5PageFullUrl, getShortUrl, reqShortUrl } from '@/core/share/shareLinks'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import { userInfo } from '@/core/user/userConfig'
import type { PosterDetail } from '@/features/sharing'
import { push } from '@/kit/pages'
import type { ProductDetail } from '../records'

const sharedPage = ({ id }: ProductDetail) => `/mall-sub-pack/mall-product-detail?productId=${id}&share=1`

export const plainPath = (goods: ProductDetail) => `${sharedPage(goods)}&isOnlineEdu=${goods.is_online_edu}`

/** The link by which the user earns commission. It gives nothing away, so those two ids stay empty. */
export const distributorPath = (goods: ProductDetail) =>
  `${sharedPage(goods)}&share_uid=${userInfo.getUid}&share_id=&coupon_id=`

/** Where a distributor shares a goods that has reviews, or one of those reviews. */
export const openPromotionPage = ({ id }: ProductDetail) =>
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

export async function sharePlainly({ type }: ShareItem, goods: ProductDetail) {
  const { path, title, desc, imageUrl } = await shareDataOf(goods, plainPath(goods))
  await EasyShare({ type }, title, desc, imageUrl, getH5PageFullUrl(path))
}

export async function shareAsDistributor({ type }: ShareItem, goods: ProductDetail) {
  const { path, title, desc, imageUrl } = await shareDataOf(goods, distributorPath(goods))
  const url = getH5PageFullUrl(path)
  await EasyShare({ type, short_url: getShortUrl(url) }, title, desc, imageUrl, url, '', '', goods.id)
}

/** What a distributor's poster shows. It waits for the short link, which its code carries. */
export async function posterDetailOf(goods: ProductDetail): Promise<PosterDetail> {
  const url = getH5PageFullUrl(distributorPath(goods))
  await reqShortUrl(url)
  return {
    goods: { title: goods.title, price: formatPrice(goods.price), ppt: [await pictureOf(goods)] },
    webPageUrl: getShortUrl(url) ?? url,
  }
}
