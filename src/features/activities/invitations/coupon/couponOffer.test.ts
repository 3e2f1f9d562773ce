/*
 * Checks how an activity's record becomes a coupon offer, from no activity at all to progress and
 * explanations that are partly missing.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { loadCouponOffer } from './couponOffer'

test.each([offline, refusal(10091), { list: [] }])(
  'without the activity there is no offer',
  async (cmdActivityFilter) => {
    actAs()
    fakeServer({ cmdActivityFilter })
    expect(await loadCouponOffer('7')).toBeUndefined()
  },
)

// The target comes as text or as a number and reads as 5 either way. Without have_value the count
// is 0, so a target of 5 isn't reached, while a receive_num of 1 marks the reward as taken.
test.each([
  [{ value: '5' }, { invited: 0, target: 5, isReached: false, isTaken: false }],
  [
    { value: '5', have_value: 5 },
    { isReached: true, isTaken: false },
  ],
  [
    { value: 5, have_value: 7, receive_num: 1 },
    { invited: 7, isTaken: true },
  ],
])('the progress %j reads as %j', async (progress, expected) => {
  actAs()
  fakeServer({ cmdActivityFilter: { list: [{ finish_list: [progress], parame_json: {} }] } })
  expect(await loadCouponOffer('7')).toMatchObject(expected)
})

// One content is broken JSON, the other a block whose text is empty. Both must end as an empty
// list.
test.each(['{broken', '[{"type":"t_0","content":""}]'])('the content %s explains nothing', async (content) => {
  actAs()
  fakeServer({ cmdActivityFilter: { list: [{ parame_json: { data: { content } } }] } })
  expect((await loadCouponOffer('7'))?.explanations).toEqual([])
})
