/*
 * Drives the receiver of a link's coupon with one record after another, as a page does on loading
 * and reloading, and checks the requests sent, the toasts and the button's words. The flags live
 * in the receiver, so a test keeps one receiver for all its records.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { USER_AUTH } from '@/core/session/userAuth'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { buyLabelOf } from '../buying/terms'
import { readVisit } from '../visit'
import { shareCouponReceiver } from './shareCoupon'

const visit = readVisit({ coupon_id: 'k1', share_uid: 'u1' })
const goodsWith = (coupon = {}) => testGoods({ dis_coupon: { ...testShareCoupon, ...coupon } })

// Without a bound phone nothing is sent. The offline attempt clears hasAsked, so the next record
// asks again. Of the two simultaneous calls only the first sends, because the flag is set before
// the wait, and the refusal then keeps it set: two requests in all.
test('the coupon waits for a bound phone, and is asked for again only when no answer came', async () => {
  const server = fakeServer({ marketCouponGet: offline })
  const arrive = shareCouponReceiver(visit)
  actAs(USER_AUTH.REGISTED)
  await arrive(goodsWith())
  expect(server.arrived).toEqual([])

  actAs()
  await arrive(goodsWith())
  server.answer({ marketCouponGet: refusal(errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER) })
  await Promise.all([arrive(goodsWith()), arrive(goodsWith())])
  await arrive(goodsWith())
  expect(server.sent('marketCouponGet')).toEqual(Array(2).fill({ coupon_id: 'k1', share_uid: 'u1' }))
  expect(toastText()).toBe('优惠券领光了')
})

test('a login after which the user turns out to have the coupon already costs her neither the price nor a word', async () => {
  const server = fakeServer({ marketCouponGet: refusal(errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER) })
  const arrive = shareCouponReceiver(readVisit({ coupon_id: 'k2', share_uid: 'u1' }))
  const goods = goodsWith()
  actAs()
  // With isOfVisitor, the refusal for having the coupon already isn't taken as a loss, so the
  // coupon stays in the record.
  await arrive(goods, { isOfVisitor: true })
  expect([server.sent('marketCouponGet').length, buyLabelOf(goods).words, toastText()]).toEqual([1, '用劵购买', ''])
})

test('a used coupon is mentioned once', async () => {
  fakeServer()
  const arrive = shareCouponReceiver(visit)
  const said = []
  for (const _ of ['load', 'reload']) {
    actAs()
    await arrive(goodsWith({ is_used: 1 }))
    said.push(toastText())
  }
  expect(said).toEqual(['您已使用过优惠券了', ''])
})

test.each([
  ['is given', {}, {}, '用劵购买'],
  ['gets no answer', offline, {}, '用劵购买'],
  ['is used up', refusal(errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER), {}, '立即购买'],
  ['was taken in time but has run out', {}, { is_get: 1, countdown: 0 }, '立即购买'],
])('with a coupon that %s the button says the same before and after a reload', async (_, answer, coupon, words) => {
  fakeServer({ marketCouponGet: answer })
  actAs()
  const arrive = shareCouponReceiver(visit)
  // Two separate records, so a coupon struck from the first must be struck from the second anew.
  // After a refusal wasRefused does that; a countdown of 0 does it even though is_get is 1.
  for (const goods of [goodsWith(coupon), goodsWith(coupon)]) {
    await arrive(goods)
    expect(buyLabelOf(goods).words).toBe(words)
  }
})
