// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { USER_AUTH } from '@/core/user/userConfig'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { readVisit } from '../visit'
import { shareCouponReceiver } from './shareCoupon'

const visit = readVisit({ coupon_id: 'k1', share_uid: 'u1' })
const goods = testGoods({ dis_coupon: testShareCoupon })

test('the coupon waits for a bound phone, and is asked for again only when no answer came', async () => {
  const server = fakeServer({ marketCouponGet: offline })
  const arrive = shareCouponReceiver(visit)
  actAs(USER_AUTH.REGISTED)
  await arrive(goods)
  expect(server.arrived).toEqual([])

  actAs()
  await arrive(goods)
  server.answer({ marketCouponGet: refusal(errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER) })
  await Promise.all([arrive(goods), arrive(goods)])
  await arrive(goods)
  expect(server.sent('marketCouponGet')).toEqual(Array(2).fill({ coupon_id: 'k1', share_uid: 'u1' }))
  expect(toastText()).toBe('优惠券领光了')
})

test('a used coupon is mentioned once', async () => {
  fakeServer()
  const arrive = shareCouponReceiver(visit)
  const said = []
  for (const _ of ['load', 'reload']) {
    actAs()
    await arrive(testGoods({ dis_coupon: { ...testShareCoupon, is_used: 1 } }))
    said.push(toastText())
  }
  expect(said).toEqual(['您已使用过优惠券了', ''])
})
