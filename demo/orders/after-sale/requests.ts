/*
 * Holds the after-sale requests and plays the seller on them. `stepsOf` derives the open steps
 * from a request's status, and a step ends in `moveOn`, which writes the stage, sends the notice
 * and sets the next due time. Refunds that the shop makes unasked come in through a callback and
 * get a request afterwards.
 */
import {
  eAfterSaleReason,
  eAfterSaleStatus,
  eAfterSaleType,
  eGoodsStatus,
  type SaleServiceClaim,
} from '../../../src/features/orders/after-sale/records.ts'
import { userById } from '../../account/users.ts'
import { now } from '../../frame/clock.ts'
import { byTheClock, type DueStep } from '../../frame/dueSteps.ts'
import { byHand } from '../../frame/shopDesk.ts'
import { kept } from '../../frame/store.ts'
import type { Order, OrderItem } from '../records.ts'
import { onRefundedUnasked, refundLine } from '../steps/refunds.ts'
import { tellOfStage } from './notices.ts'
import type { ServiceRequest } from './records.ts'
import { seededRequests } from './seeds.ts'
import { enter, lineOf, newRequest, type StageName } from './stages.ts'

// The store of requests, and what the seller does with them. The clock and /demo/case take the same steps.

const { submitted, approved, sentBack, received } = eAfterSaleStatus
const SECONDS_FOR_AUDIT = 120
const SECONDS_FOR_A_STEP = 30

export const allRequests = kept('afterSaleRequests', seededRequests)

/**
 * Copies first, because `reverse` and `sort` work in place and the stored order must stay. The
 * sort is stable, so of two requests with the same time the later one comes first.
 */
const newestFirst = () => [...allRequests()].reverse().sort((one, other) => other.create_time - one.create_time)

export const requestsOf = (uid: string) => newestFirst().filter((request) => request.uid === uid)

export function planNextStep(request: ServiceRequest) {
  request.due = now() + (request.status === submitted ? SECONDS_FOR_AUDIT : SECONDS_FOR_A_STEP)
}

/**
 * The stage has to be entered first, since the due time depends on the new status.
 */
export function moveOn(request: ServiceRequest, stage: StageName) {
  enter(request, stage)
  tellOfStage(request, stage)
  planNextStep(request)
}

/**
 * The count serves as the place and so gives the id: after ten seeded requests the next is
 * 5200310001 + 10 = 5200310011. Removing a request from the store would make ids repeat. The new
 * one has no history until the caller enters a stage.
 */
export function addRequest(line: [Order, OrderItem], claim: SaleServiceClaim, postage: number) {
  const request = newRequest(allRequests().length, line, claim, postage)
  allRequests().push(request)
  return request
}

// What exceeds the line's price is its postage: 5800 for a line of 5000 leaves 800. No money moves
// here, and no due time is set because nothing is left to do.
onRefundedUnasked((order, item, refund_amount) => {
  const why = { reason: eAfterSaleReason.other, reason_other: '', desc: '商家主动退款', pics: [] }
  const goods_status = order.finish_time ? eGoodsStatus.received : eGoodsStatus.notReceived
  const claim = { ...why, type: eAfterSaleType.refundOnly, goods_status, refund_amount, phone: order.mobile }
  const request = addRequest([order, item], claim, refund_amount - item.actual_price)
  enter(request, 'begunByShop')
  enter(request, 'refunded')
  tellOfStage(request, 'refunded')
})

/**
 * Pays first, so that a refund that throws leaves the request in its old stage.
 */
function refund(request: ServiceRequest) {
  refundLine(...lineOf(request), request.refund_amount)
  moveOn(request, 'refunded')
}

/** The steps that are open to a request. The clock takes the first of them. */
function stepsOf(request: ServiceRequest): Record<string, () => void> {
  const { status, type, reason } = request
  const to = (stage: StageName) => () => moveOn(request, stage)
  if (status === submitted) {
    const [approve, reject] = [to('approved'), to('rejected')]
    // The order of the keys decides what the clock does: the reason `other` is rejected, all
    // others are approved.
    return reason === eAfterSaleReason.other ? { reject, approve } : { approve, reject }
  }
  if (status === approved && type === eAfterSaleType.refundOnly) return { refund: () => refund(request) }
  if (status === sentBack) return { receive: to('received') }
  // The clock refunds; a rejection at this point can come only from the shop desk.
  if (status === received) return { refund: () => refund(request), reject: to('returnRejected') }
  return {}
}

function dueStepOf(request: ServiceRequest): DueStep[] {
  // Both conditions matter: a seeded request has steps but no `due`, and a closed one may keep an
  // old `due` with no step left.
  const [take] = Object.values(stepsOf(request))
  return take && request.due ? [{ at: request.due, take }] : []
}

byTheClock(() => allRequests().flatMap(dueStepOf))

function summaryOf(request: ServiceRequest) {
  const [state] = Object.entries(eAfterSaleStatus).find(([, value]) => value === request.status) ?? []
  const [, { title }] = lineOf(request)
  return [userById(request.uid)?.name, title, state, request.desc].join(' · ')
}

byHand('case', () =>
  newestFirst().map((request) => ({ id: request.apply_id, summary: summaryOf(request), steps: stepsOf(request) })),
)
