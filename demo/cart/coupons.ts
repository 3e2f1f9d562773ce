/*
 * Seeds and keeps the coupons of each user and answers the command that lists them. A user's list
 * is made on first use and from then on changed in place. Readers go through couponsOf, which
 * first marks what has expired, so the list, the figures of a profile and other callers agree on
 * what is still unused.
 */
import { type CouponDetail, eCouponStatus } from '../../src/features/cart/coupons/records.ts'
import { isCast } from '../account/users.ts'
import { DAY, now } from '../frame/clock.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { purseOf } from '../wallet/purse.ts'

const inDays = (days: number) => now() + days * DAY

/**
 * By default a coupon is unused, has been valid for three days and runs for another 27. value and
 * use_limit are in yuan, so 20 and 100 mean 20 off from 100 on. In the seeds, item_limit 1 goes
 * with a goods id in item_scope and 2 with a supplier id.
 */
export const coupon = (
  id: string,
  name: string,
  value: number,
  use_limit: number,
  more: Partial<CouponDetail> = {},
): CouponDetail => ({
  id,
  name,
  value,
  use_limit,
  status: 0,
  is_valid: 1,
  time_limit: 0,
  begin_time: inDays(-3),
  end_time: inDays(27),
  item_limit: 0,
  item_scope: '',
  ...more,
})

/** What a new user gets, in yuan */
export const NEW_USER_COUPON = 10

/** One of each kind and limit, for the goods 3001 to 3011 */
const letteredCoupons = () => [
  coupon('A', '满百立减券', 20, 100),
  coupon('B', '签到奖励券', 5, 0),
  coupon('C', '生日礼券', 10, 0),
  coupon('D', '铅笔专享券', 6, 0, { item_limit: 1, item_scope: '3001' }),
  coupon('E', '童书专享券', 6, 50, { item_limit: 1, item_scope: '3002' }),
  coupon('F', '小书桌文具满减券', 15, 100, { item_limit: 2, item_scope: '12' }),
  coupon('G', '萤火虫童书满减券', 12, 80, { item_limit: 2, item_scope: '9' }),
  coupon('H', '明日开抢券', 8, 0, { begin_time: inDays(1) }),
]

/**
 * A function rather than a constant, because couponsOf writes to the coupons: each user needs
 * objects of their own, with times counted from the moment they are made.
 */
const couponsOfCast = () => [
  coupon('c1', '新年好物通用券', 20, 199),
  coupon('c2', '绘本专享券', 15, 99, { item_limit: 1, item_scope: '1002' }),
  coupon('c8', '分级阅读专享券', 10, 0, { item_limit: 1, item_scope: '2001' }),
  coupon('c3', '启明文具满减券', 10, 69, { item_limit: 2, item_scope: 's2' }),
  coupon('c4', '春节出行券', 30, 299, { begin_time: inDays(9), end_time: inDays(39) }),
  coupon('c5', '老朋友回归券', 5, 0, { time_limit: 1 }),
  coupon('c6', '双十一返场券', 50, 399, { status: 1, begin_time: inDays(-50), end_time: inDays(-20) }),
  coupon('c7', '开学季书包券', 40, 268, { status: 2, begin_time: inDays(-120), end_time: inDays(-90) }),
  ...letteredCoupons(),
]

const FATHER_ZHOU = '10008'

/** Taken from the seeded links of a distributor */
function shareCouponsOf(uid: string) {
  // The id doubles as coupon_id, and the two coupons differ in nothing but id and status.
  const taken = (id: string, status: number) =>
    coupon(id, '好友分享券', 10, 0, { status, item_limit: 1, item_scope: '1001', coupon_id: id, share_uid: '10003' })
  return uid === FATHER_ZHOU ? [taken('received', eCouponStatus.unused), taken('used', eCouponStatus.used)] : []
}

/**
 * Users outside the cast start with the welcome coupon alone.
 */
const ownCoupons = keptByUser('coupons', (uid) =>
  isCast(uid) ? [...couponsOfCast(), ...shareCouponsOf(uid)] : [coupon('c0', '新人见面礼', NEW_USER_COUPON, 0)],
)

/** A user's coupons. An unused one whose time is over has expired by now. */
export function couponsOf(uid: string) {
  for (const own of ownCoupons(uid)) {
    // A used coupon keeps its status even after its end. One with time_limit 1 does not expire,
    // whatever its end_time says.
    const isOver = own.status === eCouponStatus.unused && own.time_limit === 0 && now() > own.end_time
    if (isOver) own.status = eCouponStatus.expired
  }
  // This is the kept list itself, not a copy, so what a caller changes in it stays changed.
  return ownCoupons(uid)
}

/** Leaves a user with just these of the seeded coupons. */
export function handOutCoupons(uid: string, ids: string[]) {
  // The coupons are built anew, so one that was used before comes back with its seeded status.
  // Unknown ids are ignored, and the order is that of the seeds, not of ids.
  const named = couponsOfCast().filter(({ id }) => ids.includes(String(id)))
  // splice empties and refills the kept list in place; assigning a new array would not reach the
  // store.
  couponsOf(uid).splice(0, Infinity, ...named)
}

/** The coupons as a profile counts them. */
export function couponFigures(uid: string) {
  const unused = couponsOf(uid).filter(({ status }) => status === eCouponStatus.unused).length
  // my_coupon is a flag of 0 or 1, and count_coupon is the number behind it.
  return { my_coupon: Number(unused > 0), count_coupon: unused }
}

on('getMyCoupons', { auth: 1 }, ({ user }) => {
  const { gold, balance } = purseOf(user.uid)
  return { list: couponsOf(user.uid), gold, yuanbao: 0, balance }
})
