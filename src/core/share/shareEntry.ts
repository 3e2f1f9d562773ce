import { ePagUserOerationType } from '@/core/phone/statistics'
import { getH5PageFullUrl } from '@/core/server/config'
import { setShareInfo } from '@/core/session/shareInfo'
import type { ShowOptions } from '@/kit/app'
import type { RouteName } from '@/kit/pages'
import { decode, type Query, writeQuery } from '@/kit/pages/address'

/** Shared links name this page by a misspelt alias of its route. */
const SHARED_SCHOOL_NEWS = 'packageTools/school-choice/school-news-more/shool-news-more'

type Target = (query: Query) => { route: string; id?: string; partitionId?: string }

/** What a shared page is about, told by its path. */
const targets: Partial<Record<string, Target>> = {
  'community/faqs/answer-detail/answer-detail': ({ answerId, partitionId }) => ({
    route: 'Answer',
    id: answerId,
    partitionId,
  }),
  'community/faqs/question-detail/question-detail': ({ questionId }) => ({ route: 'Ask', id: questionId }),
  'packageTools/school-choice/school-choice': () => ({ route: 'ChoiceTools' }),
  'packageTools/school-choice/school-detail': ({ id }) => ({ route: 'School', id }),
  [SHARED_SCHOOL_NEWS]: ({ id }) => ({ route: 'SchoolNewsMore', id }),
  'packageTools/student_status/student_status_main': () => ({ route: 'StudentTools' }),
  'packageTools/student_status/student_status_tools': () => ({ route: 'StudentTools' }),
  'pages/index/index': () => ({ route: 'Index' }),
  'pages/index/news/news': ({ id, partitionId }) => ({
    route: id?.startsWith('f') ? 'FeedsArticle' : 'ThreadArticle',
    id,
    partitionId,
  }),
  'mine/focus_fans': ({ uid = '' }) => ({ route: 'FocusAndFans', id: decode(uid) }),
  'mall-sub-pack/mall-product-detail': ({ productId }) => ({ route: 'ShopProductDetail', id: productId }),
  'mall-sub-pack/mall-product-list': ({ secondaryId }) => ({ route: 'ShopList', id: secondaryId }),
  'pages/mall-hall/mall-hall': ({ primaryId }) => ({ route: 'Shop', id: primaryId }),
} satisfies Partial<Record<RouteName | typeof SHARED_SCHOOL_NEWS, Target>>

/** Remembers the share link that brought the app to the foreground, or that none did. */
export function setupShareInfo({ path, query }: ShowOptions) {
  if (query.share !== '1') return setShareInfo({ info: null, is_used: false, path: null, param: null })
  const info = { ...targets[path]?.(query), type: ePagUserOerationType.clickShare }
  setShareInfo({ info, is_used: false, path, param: `?${writeQuery(query)}` })
}

/** The part of an address behind that page of the web build; null for any other address. */
export function getUrlTail(url: string, page = '') {
  const start = getH5PageFullUrl(page)
  return url.toLowerCase().startsWith(start.toLowerCase()) ? url.slice(start.length) : null
}

/** What the platform would tell about a start from this address of the web build. */
export function makeOptions(url: string) {
  const query: Record<string, string | string[]> = {}
  const { searchParams } = new URL(url)
  for (const key of searchParams.keys()) {
    const values = searchParams.getAll(key)
    query[key] = values.length > 1 ? values : values[0]!
  }
  return { path: getUrlTail(url, '/'), query, scene: 1001 }
}
