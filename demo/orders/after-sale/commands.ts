/*
 * Serves the after-sale commands of a buyer, from listing what can be claimed to rating a finished
 * case. Each command on one order or request first looks it up as the buyer's own, and those that
 * change something check their input before touching the record. Requests are changed in place.
 * Most changes of stage go through `moveOn`, while a rating sets the final status directly.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import {
  canCancel,
  canModify,
  eAfterSaleStatus,
  eAfterSaleType,
  MOST_PICTURES,
  type SaleServiceClaim,
  type SaleServiceEntry,
  UNDER_WAY,
  waitsForWaybill,
} from '../../../src/features/orders/after-sale/records.ts'
import { listOf, number, shaped, text, textOrNumber } from '../../../src/kit/check.ts'
import { split } from '../../checkout/pricing.ts'
import { now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { moderate } from '../../publishing/writing.ts'
import { orderInfo, ownOrder } from '../commands.ts'
import { ordersOf } from '../orders.ts'
import { balanceShareOf, isUnderRefund } from '../steps/refunds.ts'
import { obstacleFor, offerFor, postagesFor } from './offer.ts'
import type { ServiceRequest } from './records.ts'
import { addRequest, allRequests, moveOn, planNextStep, requestsOf } from './requests.ts'
import { lineOf } from './stages.ts'

const PAGE = { anchor: text, page_size: number }
const CLAIM = {
  ...{ type: number, goods_status: number, reason: number, reason_other: text },
  ...{ refund_amount: number, desc: text, pics: listOf(text), phone: text },
}
const LINES = listOf(shaped({ item_id: textOrNumber, store_id: textOrNumber }))
const TYPES: number[] = Object.values(eAfterSaleType)

/**
 * Statuses may come from the client; an empty list selects nothing.
 */
const requestsIn = (uid: string, statuses: number[]) =>
  requestsOf(uid).filter(({ status }) => statuses.includes(status))

/**
 * Counts all of the buyer's requests, whatever page or filter the list command was given.
 */
const countsOf = (uid: string) => ({
  prompt_return_pending: requestsIn(uid, UNDER_WAY).length,
  prompt_return_tocomment: requestsIn(uid, [eAfterSaleStatus.toRate]).length,
})

/**
 * Refuses in a fixed order: unknown id, another user's request, then a state that doesn't allow
 * the step. Without a predicate any state will do, which suits commands that only read.
 */
function ownRequest(uid: string, id: string, isInState = (_: ServiceRequest) => true) {
  const request = allRequests().find(({ apply_id }) => apply_id === id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  if (request.uid !== uid) fail(errorCode.ERR_NOT_MY_THING)
  return isInState(request) ? request : fail(errorCode.ERR_SHOP_RETURN_APPLY_SATUS)
}

function entryOf(request: ServiceRequest): SaleServiceEntry {
  const { apply_id, type, status, change_times } = request
  const [, { pic, title, price, num }] = lineOf(request)
  return { apply_id, type, status, change_times, item: { pic, title, price, num } }
}

/** Of the data, only the fields of a claim */
function checkedClaim(data: SaleServiceClaim, most: number): SaleServiceClaim {
  const { type, goods_status, reason, reason_other, refund_amount, desc, pics, phone } = data
  // A description of blanks alone counts as missing.
  if (!TYPES.includes(type) || !desc.trim() || pics.length > MOST_PICTURES) fail(errorCode.ERR_MSG_PARAM)
  // The limit itself is allowed, zero is not. With a `most` of 4800, a claim of 4800 passes and
  // 4801 or 10.5 fails.
  const isWithinLimits = Number.isInteger(refund_amount) && refund_amount > 0 && refund_amount <= most
  if (!isWithinLimits) fail(errorCode.ERR_SHOP_ITEM_REFUND_AMOUNT_OVER)
  moderate(desc)
  // Picking the fields by name matters because callers pass the whole command data and one of them
  // assigns the result to a stored request. Ids such as `apply_id` must not come along.
  return { type, goods_status, reason, reason_other, refund_amount, desc, pics, phone }
}

on('cmdShopSaleServiceBuyList', { auth: 1, takes: PAGE }, ({ data, user: { uid } }) => {
  // Lines under refund are removed from a copy, so the stored order keeps them. An order left with
  // no lines, or not yet paid, drops out before paging, and so leaves no gaps in a page.
  const orders = ordersOf(uid)
    .map((order) => orderInfo({ ...order, items: order.items.filter((item) => !isUnderRefund(item)) }))
    .filter(({ pay_time, items }) => pay_time && items.length)
  const { entries, anchor } = pageOf(orders, data.anchor, data.page_size)
  return { list: entries, anchor, ...countsOf(uid) }
})

on('cmdShopSaleServiceApplyList', { auth: 1, takes: { ...PAGE, status_array: listOf(number) } }, ({ data, user }) => {
  const { entries, anchor } = pageOf(requestsIn(user.uid, data.status_array), data.anchor, data.page_size)
  return { list: entries.map(entryOf), anchor, ...countsOf(user.uid) }
})

on('cmdShopSaleServiceApplyPage', { auth: 1, takes: { order_id: text } }, ({ data, user }) =>
  offerFor(ownOrder(user.uid, data.order_id)),
)

on('cmdShopSaleServiceApply', { auth: 1, takes: { order_id: text, item_array: LINES, ...CLAIM } }, ({ data, user }) => {
  const order = ownOrder(user.uid, data.order_id)
  // All lines are checked before any request is made, so one refused line stops the whole command
  // with nothing added.
  const lines = data.item_array.map(({ item_id, store_id }) => {
    // Ids may arrive as numbers or as text, so both are compared as text.
    const item = order.items.find((line) => line.item_id === String(item_id) && line.store_id === String(store_id))
    if (!item) fail(errorCode.ERR_ITEM_NOT_EXIST)
    const obstacle = obstacleFor(order, item)
    return obstacle ? fail(obstacle) : item
  })
  // `find` returns the same object for a line named twice, which makes the set smaller than the
  // list. `obstacleFor` looks at one line at a time and cannot see this.
  if (new Set(lines).size < lines.length) fail(errorCode.ERR_SHOP_ITEM_APPLY_REPEAT)

  const postages = postagesFor(order, lines)
  // The most each line can give back is what was paid for it plus its share of postage. Lines of
  // 3000 and 1000 with 400 postage each give 3400 and 1400, so the claim may reach 4800 in total.
  const maxima = lines.map(({ actual_price }, place) => actual_price + (postages[place] ?? 0))
  const claim = checkedClaim(data, sum(maxima))
  // The buyer names one sum for all lines; it is shared out using their maxima as weights.
  const amounts = split(claim.refund_amount, maxima)

  const apply_id_list = lines.map((item, place) => {
    // Every line gets a request of its own with the same reason, text and pictures but its own
    // amount, so each can move on separately.
    const request = addRequest([order, item], { ...claim, refund_amount: amounts[place] ?? 0 }, postages[place] ?? 0)
    moveOn(request, 'submitted')
    return request.apply_id
  })
  console.log(`[demo] After-sale request ${apply_id_list.join(', ')} is made. Move it on at /demo/shop`)
  return { apply_id_list }
})

on('cmdShopSaleServiceApplyModify', { auth: 1, takes: { apply_id: text, ...CLAIM } }, ({ data, user }) => {
  const request = ownRequest(user.uid, data.apply_id, canModify)
  const [, { actual_price }] = lineOf(request)
  // The postage share fixed at the time of applying still sets the limit; it is not worked out
  // again. The check runs before the assignment, so a refused change leaves the old claim whole.
  Object.assign(request, checkedClaim(data, actual_price + request.refund_fee))
  request.change_times += 1
  // Comes after the new claim is in place, so the step is planned on the changed request.
  planNextStep(request)
})

on('cmdShopSaleServiceApplyDetail', { auth: 1, takes: { apply_id: text } }, ({ data, user }) => {
  const request = ownRequest(user.uid, data.apply_id)
  // Takes the owner, line, rating and due time out of what is sent.
  const { uid, line, rating, due = 0, ...shown } = request
  const [order, item] = lineOf(request)
  const buy_balance = balanceShareOf(order, item)
  // Counts down only while the request is submitted. Once the due time has passed it stays at
  // zero: due 100 at time 130 gives 0, not -30.
  const audit_countdown = request.status === eAfterSaleStatus.submitted ? Math.max(due - now(), 0) : 0
  // The two parts add up to the price paid: 5000 with 1200 from the balance leaves a `buy_amount`
  // of 3800.
  return { ...shown, ...entryOf(request), audit_countdown, buy_amount: item.actual_price - buy_balance, buy_balance }
})

on('cmdShopSaleServiceApplyCancel', { auth: 1, takes: { apply_id: text } }, ({ data, user }) =>
  moveOn(ownRequest(user.uid, data.apply_id, canCancel), 'cancelled'),
)

on('cmdShopSaleServiceBuyerSend', { auth: 1, takes: { apply_id: text, express_no: text } }, ({ data, user }) => {
  const request = ownRequest(user.uid, data.apply_id, waitsForWaybill)
  // A blank number fails before the assignment, so the request keeps its former value.
  request.express_no = data.express_no.trim() || fail(errorCode.ERR_MSG_PARAM)
  moveOn(request, 'sentBack')
})

const RATING = { apply_id: text, score: number, comment: text }

on('cmdShopSaleServiceBuyerComment', { auth: 1, takes: RATING }, ({ data: { apply_id, score, comment }, user }) => {
  // A request can be rated once, because the status set below no longer meets this condition.
  const request = ownRequest(user.uid, apply_id, ({ status }) => status === eAfterSaleStatus.toRate)
  // Accepts whole scores from 1 to 5; 0 and 4.5 are refused.
  if (![1, 2, 3, 4, 5].includes(score)) fail(errorCode.ERR_MSG_PARAM)
  moderate(comment)
  request.status = eAfterSaleStatus.finished
  request.rating = { score, comment }
})
