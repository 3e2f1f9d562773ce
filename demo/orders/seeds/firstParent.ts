/*
 * Holds the first parent's seeded purchases as plain data in two lists: those that came through
 * the main distributor, and one for each further situation an order can be in. No buyer is named,
 * which stands for the first parent. Orders are numbered by place and the tests pick some by
 * number, so new entries belong where they shift none of those. A key such as '3011/2_2' names the
 * SKU as well, which lets one order hold the same goods twice.
 */
import { eDeliveryStatus, eOrderProgress } from '../../../src/features/orders/records.ts'
import type { OrderSeed } from '../records.ts'

/**
 * An entry's age has to fit its progress: orders to review are more than 4 days old, and those to
 * receive more than 23 hours, like the one at 1.05 days, which is 25.2 hours.
 */
const { unpaid, paying, toShip, toReceive, toReview, reviewed, cancelled, autoClosed, refunded, refunding } =
  eOrderProgress

/** What the first parent has bought as a customer of the main distributor, who earns by it */
export const ordersAsCustomer: OrderSeed[] = [
  { daysAgo: 40, progress: reviewed, bought: { 1001: 1 } },
  { daysAgo: 16, progress: toReview, bought: { 1002: 1, 2008: 1 } },
  { daysAgo: 11, progress: toReview, bought: { 1007: 1 } },
  { daysAgo: 6, progress: toReview, bought: { 2012: 1, 2017: 2 } },
  { daysAgo: 3, progress: toReceive, bought: { 2003: 1 }, parcel: eDeliveryStatus.signed },
  { daysAgo: 2, progress: toReceive, bought: { 1008: 2, 2014: 1 }, parcel: eDeliveryStatus.delivering },
  { daysAgo: 0, progress: unpaid, bought: { 1005: 1 } },
]

/** One order of every other kind. They earn nobody a commission. */
export const ordersOfEveryKind: OrderSeed[] = [
  { daysAgo: 4.3, progress: toReview, bought: { 2009: 2, 2013: 1, 2015: 1, 2016: 1, 2018: 1, 2022: 1 } },
  { daysAgo: 4.6, progress: toReview, bought: { '3011/1_1': 1, '3011/2_2': 1, 3001: 1 } },
  { daysAgo: 5.2, progress: toReview, bought: { 2010: 1, 3005: 1 }, spent: { coupon: 1000, gold: 300, balance: 5000 } },
  { daysAgo: 5.6, progress: toReview, bought: { 2031: 1 } },
  { daysAgo: 7.1, progress: toReview, bought: { 2020: 1 }, isGift: true },
  { daysAgo: 7.4, progress: toReview, bought: { 1008: 1 }, hasNoAfterSale: true },
  { daysAgo: 8.2, progress: toReview, bought: { 3002: 1, 3003: 1 } },
  { daysAgo: 9.3, progress: toReview, bought: { 2004: 1 } },
  { daysAgo: 23.4, progress: toReview, bought: { 3004: 1 } },
  { daysAgo: 2.4, progress: toReceive, bought: { 2005: 1 } },
  { daysAgo: 1.1, progress: toReceive, bought: { 2005: 1 }, waitsForCode: true },
  { daysAgo: 1.6, progress: toReceive, bought: { 2006: 1 }, parcel: eDeliveryStatus.inTransit },
  { daysAgo: 1.05, progress: toReceive, bought: { 1006: 1 } },
  { daysAgo: 0.2, progress: toShip, bought: { 2007: 1, 2001: 1 } },
  { daysAgo: 0.01, progress: paying, bought: { 3009: 1 } },
  { daysAgo: 13.2, progress: cancelled, bought: { 2011: 1 } },
  { daysAgo: 19.5, progress: autoClosed, bought: { 3008: 1 } },
  { daysAgo: 28.3, progress: refunded, bought: { 2023: 1 } },
  { daysAgo: 0.6, progress: refunding, bought: { 2024: 1 } },
  { daysAgo: 7.8, progress: reviewed, bought: { 2013: 1, 2016: 1, 2022: 1 } },
  { daysAgo: 8.7, progress: reviewed, bought: { 2015: 1, 2018: 1, 2017: 1, 2009: 1 } },
]
