import { type RouteName, type StackEntry, stack } from '@/kit/pages'
import { getShareInfo } from './shareInfo'
import { take } from './temporaryConfig'

/** Where a registration came from */
const eAttributionType = {
  INVITE: 1,
  DISTRIBUTOR: 2,
  ONLINE_EDU: 3,
  SHOP_ITEM: 4,
  PAGE: 5,
  TOOLS: 6,
  OTHER: 100,
} as const

const contentPages: RouteName[] = [
  'community/diary-detail/diary-detail',
  'pages/index/news/news',
  'community/faqs/question-detail/question-detail',
  'community/faqs/answer-detail/answer-detail',
  'community/video/video-details',
]

/** Of a registration that the app makes by itself while the user looks at a page */
export const visitorAttribution = () => attributionOf(stack().at(-1))

/** Of one made on the login screen: the page that led there counts. */
export const loginAttribution = () => attributionOf(stack().at(-2))

function attributionOf(page?: StackEntry): number {
  if (!page) return eAttributionType.OTHER
  const { route, options } = page
  if (options.share_uid) return eAttributionType.DISTRIBUTOR
  if (route === 'mall-sub-pack/online-education/online-education-detail') return eAttributionType.ONLINE_EDU
  if (route === 'mall-sub-pack/mall-product-detail' && options.isOnlineEdu === '1') return eAttributionType.ONLINE_EDU
  if (route === 'mall-sub-pack/mall-product-detail' && options.isOnlineEdu === '0') return eAttributionType.SHOP_ITEM
  if (contentPages.includes(route)) return eAttributionType.PAGE
  if (route.includes('packageTools') && !route.includes('activity')) return eAttributionType.TOOLS
  if (route === 'pages/index/index' && take('isClickTools')) return eAttributionType.TOOLS
  return eAttributionType.OTHER
}

/** The uid of the user whose shared link opened the app */
export const getSharer = () => getShareInfo().param?.match(/url_share_user_id=([^?&=]*)/)?.[1] ?? ''
