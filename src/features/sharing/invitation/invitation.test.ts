/*
 * Checks the invitation from its link to the offer: reading the name, choosing the app's route,
 * loading the offer and judging the phone number. The server is faked, with a refusal and a
 * missing answer kept apart, because only the refusal falls back to the coupon.
 */
import { expect, test, vi } from 'vitest'
import { fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { loadOffer, readInvitation, routeInApp } from './invitation'
import { usePhoneCheck } from './usePhoneCheck'

const COUPON = { activityNewsTaskCoupon: { coupon: { value: 10 } } }

// "_" becomes "*" before decoding; a malformed "%" leaves the text as it is.
test.each([
  ['A%26B_', 'A&B*'],
  ['100%', '100%'],
])('the name %s of a link reads %s', (name, shown) => expect(readInvitation({ name }).name).toBe(shown))

test('the app opens at the activity, unless the link asks for the home tab', () => {
  expect(routeInApp(readInvitation({ activityId: '7&x=1' }))).toMatch(/activity\?activityId=7%26x%3D1&share=1$/)
  expect(routeInApp(readInvitation({ activityId: '7', home: '1' }))).toBe('')
})

// An empty `data` object still counts as a running activity, so the title is the bare name; null
// does not.
test.each([
  [{ data: { share_page_tip: '邀请您' } }, '安邀请您', true],
  [{ data: {} }, '安', true],
  [{ data: null }, '送您一张10元新人优惠券', false],
  [refusal(4), '送您一张10元新人优惠券', false],
])('the activity %j makes the offer "%s"', async (cmdActivityQuery, desc, isInvited) => {
  fakeServer({ ...COUPON, cmdActivityQuery })
  expect(await loadOffer('安')).toEqual({ desc, isInvited })
})

test('without an answer there is no offer, so that the inviter is not lost', async () => {
  fakeServer({ ...COUPON, cmdActivityQuery: offline })
  await expect(loadOffer('安')).rejects.toThrow()
})

// Setting the number already starts a check. The shortened number clears the verdict, and the late
// answer for the old one must not restore it.
test('a late answer accepts no other number', async () => {
  const late = pending<{ haved: boolean }>()
  const server = fakeServer({ cmdIsHavePhoneUser: late.answer })
  const { phone, verdict, check } = usePhoneCheck()
  phone.value = '13900000001'
  const again = check()
  await vi.waitFor(() => expect(server.arrived).not.toEqual([]))
  phone.value = '1390000000'
  late.resolve({ haved: false })
  await again
  expect(verdict.value).toBeUndefined()
})
