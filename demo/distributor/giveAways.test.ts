/*
 * Checks give-aways through the commands a client sends: making one, seeing it on a goods page and
 * taking its coupon. The links are mostly the seeded ones of distributor 10003 for goods 1001. The
 * store is not reset between these tests, so a coupon taken in one stays taken in the next.
 */
import { expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

const DISTRIBUTOR = '10003'

/**
 * Opens the goods page by a link of 10003; the fields of the link override these defaults, and
 * without a token nobody is signed in.
 */
async function lampBy(link: object, token?: string) {
  const visit = { id: '1001', is_view: 0, share_uid: DISTRIBUTOR, share_id: '', share_coupon_id: '', ...link }
  return (await send('shopItemDetail', visit, token)).body
}

test('the coupon of a link is taken once, and then stands among the coupons of its taker', async () => {
  const token = await signIn(PARENT)
  const take = async () => (await send('marketCouponGet', { coupon_id: 'free', share_uid: DISTRIBUTOR }, token)).retcode
  // The calls run one after the other, so the second finds the coupon that the first has put among
  // the user's own.
  expect([await take(), await take()]).toEqual([errorCode.OK, errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER])

  // An empty share_uid is how the checkout asks, and the coupon must still be found by its id
  // alone.
  const { dis_coupon } = await lampBy({ share_coupon_id: 'free', share_uid: '' }, token)
  expect(dis_coupon).toMatchObject({ value: 10, is_get: 1, is_used: 0 })
  const { body } = await send('getMyCoupons', {}, token)
  expect(body.list.filter(({ id }) => id === dis_coupon?.id)).toMatchObject([{ value: 10, item_scope: '1001' }])
})

// Each row stops at another condition: none left, time over, a distributor who doesn't match, and
// a cash back where a coupon is needed.
test.each([
  ['gone', DISTRIBUTOR, errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER],
  ['expired', DISTRIBUTOR, errorCode.ERR_DISTRIBUTOR_COUPON_OVERTIME],
  ['received', '10008', errorCode.ERR_SHOP_COUPON_IS_INVALID],
  ['cash', DISTRIBUTOR, errorCode.ERR_SHOP_COUPON_IS_INVALID],
])('the coupon "%s" of %s is refused with %i', async (coupon_id, share_uid, retcode) => {
  expect(await send('marketCouponGet', { coupon_id, share_uid }, await signIn(PARENT))).toMatchObject({ retcode })
})

test('a give-away holds for its own distributor and goods only', async () => {
  expect(await lampBy({ share_id: 'cash' })).toMatchObject({ cashback: 3 })
  // Each forgery changes one field of a link that would otherwise hold, so the distributor and the
  // goods are tested apart.
  for (const forged of [{ share_uid: '10008' }, { id: '1002' }]) {
    const goods = await lampBy({ share_id: 'cash', share_coupon_id: 'free', ...forged })
    expect([goods.cashback, goods.dis_coupon]).toEqual([0, undefined])
  }
})

test('only a distributor gives away, and no more than the commission', async () => {
  const offer = async (phone: string, cash_back: number) =>
    send('marketShareCash', { item_id: '1001', cash_back, page_id: '', page_type: 2 }, await signIn(phone))
  expect((await offer(PARENT, 5)).retcode).toBe(errorCode.ERR_NOT_DISTRIBUTOR)
  expect((await offer('13800000003', 50)).retcode).toBe(errorCode.ERR_DISTRIBUTOR_EARNING_OVER)
  // The answer holds the new share_id and serves directly as the link to open.
  expect(await lampBy((await offer('13800000003', 5)).body)).toMatchObject({ cashback: 5 })
})

// She has the whole commission on her own purchase, so both the goods page and the taking of the
// coupon must turn her away.
test("a distributor's own link offers her nothing", async () => {
  const token = await signIn('13800000003')
  const goods = await lampBy({ share_id: 'cash', share_coupon_id: 'free' }, token)
  expect([goods.cashback, goods.dis_coupon]).toEqual([0, undefined])
  const { retcode } = await send('marketCouponGet', { coupon_id: 'free', share_uid: DISTRIBUTOR }, token)
  expect(retcode).toBe(errorCode.ERR_SHOP_COUPON_IS_INVALID)
})
