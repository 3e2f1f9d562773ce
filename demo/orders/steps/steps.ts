/*
 * Moves orders from payment to settled commissions through one table of named steps. Payment plans
 * the shipping, shipping plans the track and the codes, and the receipt plans the end of the
 * after-sale period, which settles the incomes. A plan is a time in `order.due` under the step's
 * name, so those names have to match the keys of the table. Whether a planned step is really taken
 * depends on the order's state when its time is looked at.
 */
import { eDeliveryStatus, eOrderProgress, TIME_TO_PAY } from '../../../src/features/orders/records.ts'
import { userById } from '../../account/users.ts'
import { now } from '../../frame/clock.ts'
import { byTheClock, type DueStep } from '../../frame/dueSteps.ts'
import { byHand } from '../../frame/shopDesk.ts'
import { tellOfOrder } from '../../people/notices/causes.ts'
import { hasUnsettledIncomes, settleIncomes } from '../../promotion/ledger/settlement.ts'
import { changePurse } from '../../wallet/purse.ts'
import { allOrders, closeOrder, markPaid, onOrderPaid } from '../orders.ts'
import { AFTER_SALE_PERIOD, type Order } from '../records.ts'
import { sendCodes, waitsForCodes } from './codes.ts'
import { addTrackLine, isOnItsWay, needsParcel, nextParcelState } from './parcel.ts'
import { canRefundUnasked, purchaseCoins, refundUnasked } from './refunds.ts'

// What seller and carrier do with an order. The clock and /demo/order take the same steps.

const { unpaid, paying, toShip, toReceive, toReview, reviewed } = eOrderProgress
/**
 * In seconds. Left to the clock, a parcel is signed 80 seconds after the sending at the earliest:
 * four track lines, 20 seconds apart.
 */
const SECONDS_UNTIL = { ship: 120, track: 20, code: 20, expire: AFTER_SALE_PERIOD }

/**
 * Planning a step again replaces its earlier time.
 */
function plan(order: Order, step: keyof typeof SECONDS_UNTIL) {
  order.due[step] = now() + SECONDS_UNTIL[step]
}

onOrderPaid((order) => {
  plan(order, 'ship')
  console.log(`[demo] Order ${order.order_id} is paid. Move it on at /demo/shop`)
})

function ship(order: Order) {
  order.progress = toReceive
  order.send_time = now()
  order.express_id = needsParcel(order) ? `77${order.order_id}` : ''
  // Both are planned for each order. One without a parcel or without codes never has the matching
  // step open, so the plan has no effect.
  plan(order, 'track')
  plan(order, 'code')
  tellOfOrder(order.uid, order.order_id, 'shipped')
}

function track(order: Order) {
  const state = nextParcelState(order)
  addTrackLine(order, state)
  if (state === eDeliveryStatus.delivering) tellOfOrder(order.uid, order.order_id, 'delivering')
  order.hasLogisticsError = false
  // Also planned after the last line. Once the parcel is signed, `track` is no longer open and the
  // plan rests.
  plan(order, 'track')
}

export function confirmReceipt(order: Order) {
  order.progress = toReview
  // Has to come before the coins are counted, since `purchaseCoins` gives 0 without a
  // `finish_time`.
  order.finish_time = now()
  order.hasLogisticsError = false
  if (waitsForCodes(order)) sendCodes(order)
  for (const item of order.items) item.refund_over_ts = now() + AFTER_SALE_PERIOD
  plan(order, 'expire')
  changePurse(order.uid, 'gold', purchaseCoins(order), `购物奖励（${order.order_id}）`)
}

function expire(order: Order) {
  // Taken by hand, the step ends a running period now. A period that is already over keeps its
  // earlier end.
  for (const item of order.items) item.refund_over_ts = Math.min(item.refund_over_ts, now())
  delete order.due.expire
  settleIncomes(order)
}

/**
 * `take` doesn't check the state itself, so `isOpen` has to be asked first.
 */
interface Step {
  isOpen(order: Order): boolean
  take(order: Order): void
}

const isUnpaid = ({ progress }: Order) => progress === unpaid || progress === paying
const isShipped = ({ progress }: Order) => progress === toReceive
const isTravelling = (order: Order) => isShipped(order) && isOnItsWay(order)

/**
 * A period that has run out still leaves the step open while incomes are unsettled. Otherwise the
 * clock, which comes when the period is over, would find it closed.
 */
const canExpire = (order: Order) =>
  (order.progress === toReview || order.progress === reviewed) &&
  (order.items.some(({ refund_over_ts }) => refund_over_ts > now()) || hasUnsettledIncomes(order))

/** The parcel then lies still until somebody moves it on. */
const mishap = (state: number): Step => ({
  isOpen: isTravelling,
  // After a failed delivery or a problem, `track` can be taken by hand and plans itself again. A
  // returned parcel is no longer travelling, so its track ends here.
  take(order) {
    addTrackLine(order, state)
    delete order.due.track
  },
})

const STEPS: Record<string, Step> = {
  paying: {
    isOpen: ({ progress }) => progress === unpaid,
    take: (order) => Object.assign(order, { progress: paying }),
  },
  paid: { isOpen: isUnpaid, take: markPaid },
  close: { isOpen: isUnpaid, take: (order) => closeOrder(order, 'autoClosed') },
  ship: { isOpen: ({ progress }) => progress === toShip, take: ship },
  track: { isOpen: isTravelling, take: track },
  failed: mishap(eDeliveryStatus.failed),
  problem: mishap(eDeliveryStatus.problem),
  returned: mishap(eDeliveryStatus.returned),
  code: { isOpen: (order) => isShipped(order) && waitsForCodes(order), take: sendCodes },
  confirm: { isOpen: isShipped, take: confirmReceipt },
  expire: { isOpen: canExpire, take: expire },
  refund: { isOpen: canRefundUnasked, take: refundUnasked },
}

function dueStepsOf(order: Order): DueStep[] {
  // An unpaid order needs no plan: its closing follows from `create_time`, which also covers
  // seeded orders. This deadline doesn't hold for one that is `paying`.
  const due = order.progress === unpaid ? { close: order.create_time + TIME_TO_PAY } : order.due
  return Object.entries(due).flatMap(([word, at]) => {
    const step = STEPS[word]
    const isDeadline = word === 'close' || word === 'expire'
    // A step that isn't open is passed over but stays in `due`. So a shipping held up by a refund
    // request can still happen when the request is gone.
    return step?.isOpen(order) ? { at, isDeadline, take: () => step.take(order) } : []
  })
}

// Hands over a function rather than a list, so that each call sees the orders and plans of that
// moment.
byTheClock(() => allOrders().flatMap(dueStepsOf))

function summaryOf({ uid, items, progress, track }: Order) {
  const [state] = Object.entries(eOrderProgress).find(([, value]) => value === progress) ?? []
  const goods = items.map(({ title }) => title).join('、')
  // The filter drops what is missing, such as the track text of an order that isn't under way.
  return [userById(uid)?.name, goods, state, progress === toReceive && track[0]?.text].filter(Boolean).join(' · ')
}

function openStepsOf(order: Order) {
  const open = Object.entries(STEPS).filter(([, { isOpen }]) => isOpen(order))
  return Object.fromEntries(open.map(([word, { take }]) => [word, () => take(order)]))
}

byHand('order', () =>
  [...allOrders()]
    .sort((one, other) => other.create_time - one.create_time)
    .map((order) => ({ id: order.order_id, summary: summaryOf(order), steps: openStepsOf(order) })),
)
