/*
 * Answers which goods a distributor can promote, what each earns her, and by which rules she is
 * paid. A query passes the membership check, then filters the goods on sale, ranks them, cuts a
 * page and shapes its rows. Prices and earnings are handled as a lowest and highest value over the
 * specs of a goods. The time of a user's last look is kept per user: the query reports it, and a
 * separate command moves it forward.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eProductType } from '../../src/features/mall/enums.ts'
import type { Award, PromotableGoods, PromotionQuery } from '../../src/features/promotion/goods/commands.ts'
import { number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { fen } from '../checkout/pricing.ts'
import { apps, isOfSubject } from '../courses/apps.ts'
import { requireMember } from '../distributor/members.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { keptByUser } from '../frame/store.ts'
import { allGoods, type Goods, goodsById, isOnSale } from '../mall/goods.ts'
import { hasReviews } from '../mall/reviews.ts'
import { isFoundBy, RANKS } from '../mall/search.ts'
import { rangeOf } from '../mall/views.ts'
import { moderate } from '../publishing/writing.ts'

// The goods that distributors may promote, and what they earn by each

const eGoodsType = { onlineEducation: 1, physical: 2, otherCourse: 3 }

/**
 * Before a user's first recorded look the time starts 14 days back, so goods listed since then
 * count as new to her.
 */
const lastLook = keptByUser('promotableGoodsLook', () => ({ at: now() - 14 * DAY }))

/**
 * Both ranges are in fen, while the bounds of a query come in yuan and are converted in `reaches`.
 */
const pricesOf = (goods: Goods) => rangeOf(goods, (sku) => sku.price)
const earningsOf = (goods: Goods) => rangeOf(goods, (sku) => sku.earning)

/**
 * Online education means belonging to an app, physical goes by the product type, and the third
 * type is whatever is neither. The category narrows just the first two: for the first it is a
 * subject of the app, for the second a number among the goods' categories.
 */
function isOfType(goods: Goods, { type, big_cate }: Pick<PromotionQuery, 'type' | 'big_cate'>) {
  const app = apps.find((app) => app.goods.includes(goods.id))
  const isPhysical = goods.type === eProductType.Substantive
  switch (type) {
    case eGoodsType.onlineEducation:
      // Without an app this yields undefined, which the filter treats as no match.
      return app && isOfSubject(app, big_cate)
    case eGoodsType.physical:
      return isPhysical && (!big_cate || goods.categories.includes(Number(big_cate)))
    case eGoodsType.otherCourse:
      return !app && !isPhysical
    default:
      return true
  }
}

/** One spec within the range, which is in yuan, is enough. */
const reaches = ([lowest, highest]: [number, number], start: number, end: number) =>
  highest >= fen(start) && lowest <= fen(end)

/** By the number of the sort; the highest comes first. */
const SORTS: Partial<Record<number, (goods: Goods) => number>> = {
  1: RANKS.sell,
  2: RANKS.earn,
  3: RANKS.comment,
  4: RANKS.price,
  // Negating the rank reverses sort 4, since the query puts the highest rank first: -3000 comes
  // before -5000.
  5: (goods) => -RANKS.price(goods),
}

/**
 * The set folds equal ends into one price, so [5000, 5000] becomes [5000], whereas `earning` stays
 * a pair even then.
 */
const promotable = (goods: Goods, user: User): PromotableGoods => ({
  id: goods.id,
  title: goods.title,
  pic: goods.ppt[0] ?? '',
  price: [...new Set(pricesOf(goods))],
  earning: earningsOf(goods),
  ts: goods.listedAt,
  has_comment: hasReviews(goods.id, user) ? 1 : 0,
})

const RANGES = { price_start: number, price_end: number, earning_start: number, earning_end: number }
const takes = { type: number, big_cate: text, keyword: text, sort: number, ...RANGES, anchor: text, page_size: number }

on('cmdMarketPromotionItemQuery', { takes }, ({ data, user }) => {
  requireMember(user)
  moderate(data.keyword)
  // A sort number without a rank, such as 6, is refused as a bad parameter instead of falling back
  // to some order.
  const rank = SORTS[data.sort] ?? fail(errorCode.ERR_MSG_PARAM)
  // The first element is the lowest earning, so a goods with even one spec that earns nothing is
  // left out.
  const found = allGoods()
    .filter((goods) => isOnSale(goods) && earningsOf(goods)[0] > 0)
    .filter((goods) => isOfType(goods, data) && isFoundBy(goods, data.keyword))
    .filter((goods) => reaches(pricesOf(goods), data.price_start, data.price_end))
    .filter((goods) => reaches(earningsOf(goods), data.earning_start, data.earning_end))
    .sort((one, other) => rank(other) - rank(one))
  // Paging comes after filtering and sorting, because the anchor refers to a place in the finished
  // list.
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  return { list: entries.map((goods) => promotable(goods, user)), anchor, prompt_ts: lastLook(user.uid).at }
})

// The stored object is changed in place, and the next query returns this time as `prompt_ts`.
on('cmdPromptDistributorPromotion', {}, ({ user }) => {
  lastLook(requireMember(user).uid).at = now()
})

const RULES = [
  '1. 销售佣金归分享商品的分销员，服务奖金归邀请该分销员的人。',
  '2. 买家确认收货后进入结算期，结算完毕后佣金自动发放到余额。',
  '3. 订单退款后，该笔订单的佣金和奖金一并取消。',
].join('\n')

/**
 * Each pair is the commission and the inviter's bonus, written out by hand in the ratio that
 * `withBonus` uses. Passing 10 through that function would round the 2.5 up to 3. A change of the
 * ratio has to be made here as well.
 */
const COURSE_AWARDS: Award[] = [
  { type: 2, money_list: [10, 2.5], explain: '学员在结课后30天内报名同一机构的系统课，按实付金额计算。' },
  { type: 3, money_list: [500, 125], explain: '学员学完全部课程后发放。' },
]

/** The inviter's bonus is a quarter of the commission. */
const withBonus = (commission: number) => [commission, Math.round(commission / 4)]

on('cmdQueryItemCommssionRules', { takes: { item_id: text } }, ({ data, user }) => {
  requireMember(user)
  const goods = goodsById(data.item_id) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  // When the specs earn differently, an extra award shows the lowest earning. With equal ends the
  // award for the highest says it all: 2152 gives [2152, 538].
  const [lowest, highest] = earningsOf(goods)
  const awards = [
    ...(lowest < highest ? [{ type: 0, money_list: withBonus(lowest) }] : []),
    { type: 1, money_list: withBonus(highest), explain: '每卖出一件计算一次，金额以买家所选的规格为准。' },
    ...(goods.type === eProductType.Course ? COURSE_AWARDS : []),
  ]
  return { commssion_rules: { rules: RULES, awards } }
})
