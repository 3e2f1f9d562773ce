import { eProductType } from '../../../src/features/mall/enums.ts'
import type { Attribute, Remark } from '../../../src/features/mall/records.ts'
import { HOUR } from '../../frame/clock.ts'
import { blocksOf } from '../../reading/blocks.ts'
import { categories, subjects } from '../categories.ts'
import type { Goods, Sku } from '../records.ts'

/** A goods as its shop would write it down. Amounts are in fen, postage is in yuan. */
export interface Seed {
  id: string
  title: string
  desc: string
  type?: number
  /** The title of its secondary category */
  category: string
  subject?: string
  supplier: string
  /** The words that draw its pictures, where the title doesn't */
  picture?: string
  tag: string[]
  /** What its introduction says, each as "heading：text" */
  points: string[]
  /** How it is used, step by step */
  usage?: string[]
  /** The first two are free to watch. */
  lessons?: string[]
  remarks?: Remark[]
  /** The price of each value of the first spec level, which is named `level` */
  prices: Record<string, number>
  level?: string
  /** The values of a second level */
  sizes?: string[]
  /** Where single SKUs differ, by their store_id */
  skus?: Record<string, Partial<Sku>>
  postage?: number
  extra_fee?: Sku['extra_fee']
  gold?: Pick<Sku, 'put_price' | 'glod_deduction_max'>
  /** Below 0 for a goods that is off the shelf */
  hoursLeft?: number
  isRecommended?: boolean
}

const PICTURES = [1, 2, 3, 4, 5]

const PROMISES = {
  shipped: '付款后 48 小时内发货。签收七天内，不影响再次销售的商品可以无理由退货。',
  opened: '付款后为下单时填写的手机号开通，无需物流。开通后不支持退款。',
}

const OPENING = '开通短信会在付款后十分钟内发到你填写的手机号。'

const REDEEMING = `# 兑换码怎么用
商家发货后，兑换码会出现在订单里，同时以短信发到你填写的手机号。
- 在“我的订单”里复制兑换码
- 打开短信里的链接，用下单时填写的手机号登录
- 粘贴兑换码，确认后立即开通
# 请留意
- 每个兑换码只能用一次，请不要发给别人
- 请在 90 天内兑换，有效期从兑换当天算起
- 换了手机，用同一个手机号登录就能接着用
- 兑换遇到问题，可以在订单详情里联系客服`

/** What `use_desc` says for each type of goods that has a virtual part */
const ACTIVATION: Partial<Record<number, string>> = {
  [eProductType.Course]: OPENING,
  [eProductType.SubstantiveAndVirtual]: REDEEMING,
  [eProductType.Virtual]: REDEEMING,
}

/** The gold of most goods: up to a twentieth of the price. */
const usualGold = (price: number) => ({
  put_price: Math.round(price * 0.9),
  glod_deduction_max: Math.round(price * 0.05),
})

export const NO_GOLD = { put_price: 0, glod_deduction_max: 0 }

/** A figure below `limit` that looks arbitrary and is the same in every run. */
const figureOf = ({ id }: Seed, limit: number) => (Number(id) * 7919) % limit

const attribute = (name: string, texts: string[]): Attribute => ({
  name,
  list: texts.map((text, place) => ({ id: String(place + 1), text })),
})

function skusOf(seed: Seed, ppt: string[]): Sku[] {
  return Object.values(seed.prices).flatMap((price, place) =>
    (seed.sizes?.map((_, size) => `${place + 1}_${size + 1}`) ?? [`${place + 1}`]).map((store_id, size) => ({
      store_id,
      pic: ppt[place % ppt.length] ?? '',
      num: 120,
      price,
      ori_price: Math.round((price * 1.25) / 100) * 100,
      ...(seed.gold ?? usualGold(price)),
      is_default: place + size === 0 ? 1 : 0,
      sell_count: 60 + figureOf(seed, 887),
      supplier_id: seed.supplier,
      post_fee: seed.postage,
      extra_fee: seed.extra_fee ?? [],
      earning: Math.round(price * 0.08),
      ...seed.skus?.[store_id],
    })),
  )
}

function textsOf({ points, usage, type = eProductType.Substantive }: Seed, ppt: string[]) {
  const isShipped = type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual
  const introduction = points.flatMap((point, place) => [
    ...blocksOf({ text: `# ${point.replace('：', '\n')}` }),
    { type: 'p_0', content: ppt[place + 1] },
  ])
  const activation = ACTIVATION[type]
  const steps = usage?.map((step) => `- ${step}`).join('\n')
  return {
    content: JSON.stringify([...introduction, ...blocksOf({ text: '> 还有想了解的，点左下角的客服问问我们。' })]),
    detail: JSON.stringify(blocksOf({ text: `# 购买须知\n${isShipped ? PROMISES.shipped : PROMISES.opened}` })),
    use_way: JSON.stringify(steps ? blocksOf({ text: steps }) : []),
    use_desc: activation ? JSON.stringify(blocksOf({ text: activation })) : '',
  }
}

export function goodsFrom(seed: Seed): Goods {
  const { id, title, desc, tag, remarks, type = eProductType.Substantive, picture = title } = seed
  const now = Math.floor(Date.now() / 1000)
  const words = type === eProductType.Course ? `${picture}视频课` : picture
  const ppt = PICTURES.map((number) => `demo/goods/${words}-${number}.svg`)
  const category = categories.find((entry) => entry.title === seed.category)
  if (!category) throw new Error(`Goods ${id} names a category that the mall doesn't have: ${seed.category}`)
  return {
    ...{ id, title, desc, tag, remarks, type, ppt },
    ...textsOf(seed, ppt),
    attr1: attribute(seed.level ?? '规格', Object.keys(seed.prices)),
    attr2: seed.sizes && attribute('尺码', seed.sizes),
    skus: skusOf(seed, ppt),
    lessons: (seed.lessons ?? []).map((title, place) => ({
      title,
      duration: 480 + ((place * 137) % 420),
      is_free: place < 2 ? 1 : 0,
    })),
    categories: [category.parent, category.id],
    subject: subjects.find(({ name }) => name === seed.subject)?.id,
    isRecommended: seed.isRecommended ?? false,
    listedAt: now - (1 + figureOf(seed, 83)) * 24 * HOUR,
    booking_off_ts: seed.hoursLeft ? now + Math.round(seed.hoursLeft * HOUR) : 0,
  }
}
