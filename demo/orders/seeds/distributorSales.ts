/*
 * Lists seeds for the purchases around the main distributor, built by two small helpers that fill
 * in what the orders have in common. It is plain data: prices, addresses and dates are worked out
 * later from each seed. A buyer's older orders stand before the newer ones, as with 30005 at 29.2
 * and 13.2 days.
 */
import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import type { OrderSeed } from '../records.ts'

const { toShip, toReceive, toReview, refunded } = eOrderProgress

/**
 * One piece of one goods. The default progress suits orders older than 4 days, since their receipt
 * is dated that long after the purchase.
 */
const own = (buyer: string, daysAgo: number, goodsId: string, progress: number = toReview): OrderSeed => ({
  buyer,
  daysAgo,
  progress,
  bought: { [goodsId]: 1 },
})

/**
 * Takes the same arguments as `own`, and the sharer it adds credits the main distributor with the
 * sale. Entries that spread the result can replace `bought` as a whole.
 */
const shared = (...order: Parameters<typeof own>): OrderSeed => ({ ...own(...order), sharer: MAIN_DISTRIBUTOR })

/** What the main distributor, her customers and her team have bought. The last four customers never have. */
export const distributorSales: OrderSeed[] = [
  shared('30118', 128.2, '2011'),
  shared('30117', 96.1, '1004'),
  shared('30116', 71.3, '2019'),
  { ...shared('30115', 52.1, '1003'), bought: { 1003: 1, 1007: 2 } },
  shared('30114', 43.2, '2027'),
  shared('30113', 33.1, '2010', refunded),
  { ...shared('30112', 26.2, '1001'), pageId: 't1801' },
  { ...shared('30111', 21.1, '3004'), paid: 9899 },
  shared('30110', 18.2, '2031'),
  shared('30109', 14.1, '1002'),
  { ...shared('30108', 9.2, '2023', toReceive), hasLogisticsError: true },
  shared('30107', 7, '2007'),
  shared('30106', 6, '1003'),
  shared('30105', 4.2, '3008', refunded),
  shared('30104', 3.1, '2024', toShip),
  shared('30103', 1, '1004', toReceive),
  shared('30102', 0.001, '1002', toShip),
  shared('30101', 0.0005, '1001', toShip),

  own(MAIN_DISTRIBUTOR, 24.1, '2001'),

  own('30021', 135.1, '1001'),
  own('30018', 112.2, '2011'),
  own('30015', 88.1, '1003'),
  own('30012', 66.2, '2011'),
  own('30010', 58.1, '1001'),
  own('30008', 47.2, '2006'),
  own('30006', 37.1, '1004', refunded),
  own('30005', 29.2, '1003'),
  own('30004', 19.1, '2027'),
  own('30005', 13.2, '1002'),
  own('30003', 8.1, '2031'),
  own('30004', 5.2, '1001'),
  own('30002', 2.1, '2007', toReceive),
  own('30001', 0.1, '1007', toShip),
]
