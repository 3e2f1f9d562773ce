/*
 * Defines the choices that narrow the promotable goods, and turns them into a server query.
 * `filterOfType` gives the starting filter of a type, `loadBounds` and `categoriesOf` fetch what
 * the user can choose from, and `queryOf` joins filter, bounds and anchor into the request for one
 * page. Choices carry text ids, which become numbers for the type and the sort only in the query.
 */
import { requestBody } from '@/core/client/requests'
import { subjectClient } from '@/features/courses'
import { queryPrimary } from '@/features/mall'
import type { PromotionFilterBounds, PromotionQuery } from './commands'

export interface Choice {
  id: string
  name: string
}

/** In yuan, each from its lower to its upper end */
export interface Ranges {
  price: [number, number]
  income: [number, number]
}

export interface GoodsFilter {
  type: Choice
  category: Choice
  sort: Choice
  /** Left out, they are as wide as the bounds. */
  ranges?: Ranges
}

const PAGE_SIZE = 10
const HIDDEN_CATEGORY = '1587707607'

export const ALL = { id: '0', name: '全部' }
const ONLINE_EDUCATION = { id: '1', name: '线上教育' }
const PHYSICAL = { id: '2', name: '实体商品' }
export const goodsTypeList = [ALL, ONLINE_EDUCATION, PHYSICAL, { id: '3', name: '其他课程' }]

const BY_SALES = { id: '1', name: '销量优先' }
export const goodsSortList = [
  BY_SALES,
  { id: '2', name: '佣金优先' },
  { id: '3', name: '评价优先' },
  { id: '4', name: '高价优先' },
  { id: '5', name: '低价优先' },
]

/** What a goods type begins with */
export const filterOfType = (type: Choice) => ({ type, category: ALL, sort: BY_SALES })

export async function loadBounds(): Promise<PromotionFilterBounds | undefined> {
  const body = await requestBody('cmdShopGetParamUser', { type: 'client_param' })
  // The reply's `list` can also be an array, which holds no bounds and gives undefined here.
  if (body && !Array.isArray(body.list)) return body.list
}

export const fullRanges = (bounds: PromotionFilterBounds): Ranges => ({
  price: [0, bounds.price_max],
  income: [0, bounds.distribute_profit_max],
})

/**
 * [0, 500] reads "0~500元", while [0, 0] gives no text.
 */
export const rangeText = ([low, high]: [number, number]) => (low || high ? `${low}~${high}元` : '')

/** The categories of a goods type, without "全部"; nothing after a failure. */
export async function categoriesOf({ id }: Choice): Promise<Choice[] | undefined> {
  if (id === ONLINE_EDUCATION.id) return (await subjectClient.getSubjectClassList())?.subject_list
  // An empty array means that the type has no categories, unlike undefined.
  if (id !== PHYSICAL.id) return []
  // Ids become text before the filter, because the hidden category is compared as text.
  return (await queryPrimary())
    ?.map(({ id, name, title }) => ({ id: String(id), name: name ?? title }))
    .filter(({ id }) => id !== HIDDEN_CATEGORY)
}

export function queryOf(filter: GoodsFilter, bounds: PromotionFilterBounds, anchor: string): PromotionQuery {
  // With bounds of 500 and 50 and no ranges, the query asks for prices from 0 to 500 and earnings
  // from 0 to 50.
  const { type, category, sort, ranges = fullRanges(bounds) } = filter
  const [price_start, price_end] = ranges.price
  const [earning_start, earning_end] = ranges.income
  return {
    type: Number(type.id),
    big_cate: category.id === ALL.id ? '' : category.id,
    keyword: '',
    sort: Number(sort.id),
    ...{ price_start, price_end, earning_start, earning_end },
    anchor,
    page_size: PAGE_SIZE,
  }
}
