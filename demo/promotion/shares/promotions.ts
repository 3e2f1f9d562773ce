import { sum } from '../../../src/core/format/numbers.ts'
import { text } from '../../../src/kit/check.ts'
import { isCast } from '../../account/users.ts'
import { bindCustomer, distributorOf } from '../../distributor/bindings.ts'
import { isDistributor } from '../../distributor/members.ts'
import { now } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'
import { goodsById } from '../../mall/goods.ts'
import { allOrders, onOrderPaid, ordersOf } from '../../orders/orders.ts'
import type { Share } from '../../orders/records.ts'
import type { Promotion, Visitor } from './records.ts'
import { seededPromotions } from './seeds.ts'

const promotions = kept('promotions', seededPromotions)

export const promotionsOf = (uid: string) => promotions().filter(({ by }) => by === uid)

export const promotionsOfPage = (id: string) => promotions().filter(({ pageId }) => pageId === id)

export const viewsOf = ({ visitors }: Promotion) => sum(visitors.map(({ views }) => views))

/** Whether a line of an order was bought through a promotion. */
export const isShareOf = ({ by, goodsId, pageId }: Promotion, { sharer, item_id, page_id }: Share) =>
  sharer === by && item_id === goodsId && page_id === pageId

/** The paid orders that came through a promotion. */
export const dealsOf = (promotion: Promotion) =>
  allOrders().filter(({ pay_time, shares }) => pay_time > 0 && shares.some((share) => isShareOf(promotion, share)))

/** How far the counts of a promotion have risen since the distributor last looked. */
export const risesOf = (promotion: Promotion) => ({
  views: viewsOf(promotion) - promotion.seen.views,
  deals: dealsOf(promotion).length - promotion.seen.deals,
})

/** The sums over all that a distributor has shared. */
export function promotionFigures(uid: string) {
  const own = promotionsOf(uid)
  const rises = own.map(risesOf)
  return {
    views: sum(own.map(viewsOf)),
    newUsers: own.flatMap(({ visitors }) => visitors).filter(({ isWon }) => isWon).length,
    hasRisen: rises.some(({ views, deals }) => views > 0 || deals > 0),
    viewsRise: sum(rises.map(({ views }) => views)),
  }
}

export function markPromotionsSeen(uid: string) {
  for (const own of promotionsOf(uid)) own.seen = { views: viewsOf(own), deals: dealsOf(own).length }
}

/** It is made by the share, or by its first visit, since a poster reports nothing. Only distributors have any. */
function promotionFor(by: string, goodsId: string, pageId: string): Promotion | undefined {
  if (!isDistributor(by) || !goodsById(goodsId)) return
  const known = promotionsOf(by).find((own) => own.goodsId === goodsId && own.pageId === pageId)
  if (known) return known
  const made = { id: `p${promotions().length + 1}`, by, goodsId, pageId, visitors: [], seen: { views: 0, deals: 0 } }
  promotions().push(made)
  return made
}

/** A distributor is never her own visitor. */
function visitorFor(uid: string, by: string, goodsId: string, pageId: string): Visitor | undefined {
  const visitors = uid === by ? undefined : promotionFor(by, goodsId, pageId)?.visitors
  if (!visitors) return
  if (!visitors.some((known) => known.uid === uid))
    visitors.push({ uid, views: 0, since: now(), lastView: now(), isWon: false })
  return visitors.find((known) => known.uid === uid)
}

const SHARED = { item_id: text, page_id: text }
const LINK = { ...SHARED, share_uid: text }

on('cmdMarketShareRecord', { takes: SHARED }, ({ data, user }) => {
  promotionFor(user.uid, data.item_id, data.page_id)
})

on('cmdMarketShareView', { takes: LINK }, ({ data, user }) => {
  const visitor = visitorFor(user.uid, data.share_uid, data.item_id, data.page_id)
  if (visitor) Object.assign(visitor, { views: visitor.views + 1, lastView: now() })
})

// A new guest sends it too, and is won only on going on to register. Nobody with a past can be won.
on('cmdMarketShareRegUser', { takes: LINK }, ({ data, user }) => {
  if (!user.level || isCast(user.uid) || ordersOf(user.uid).length) return
  bindCustomer(user.uid, data.share_uid)
  if (distributorOf(user.uid) !== data.share_uid) return
  const visitor = visitorFor(user.uid, data.share_uid, data.item_id, data.page_id)
  if (visitor) visitor.isWon = true
})

onOrderPaid(({ uid, shares }) => {
  for (const { sharer, item_id, page_id } of shares) visitorFor(uid, sharer, item_id, page_id)
})
