/*
 * Tests the rating that a user gives an app: loading the criteria with the user's earlier review,
 * then sending the stars and cost. The manager is one shared object, so it is reset before each
 * test, and must itself drop what belongs to another app or user. Whether a review already exists
 * decides which command sends the rating.
 */
import { beforeEach, expect, it } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { appScoreMgr } from './appScoreMgr'

const cmdAppReviewsModelScore = {
  list: [
    { id: 'c', key: '课程内容' },
    { id: 't', key: '老师讲解' },
    { id: 'e', key: '学习效果' },
  ],
}
/**
 * It rates one of the three criteria, so the other two are expected to load as 0.
 */
const review = { id: 'r1', cost: 1250, score_list: [{ id: 'c', value: 4 }] }
const stars = () => appScoreMgr.values.map(({ value }) => value)

beforeEach(() => {
  actAs()
  appScoreMgr.resetData()
})

it("holds the user's own rating, and never that of another app or user", async () => {
  const server = fakeServer({ cmdAppReviewsModelScore, cmdAppReviewsMy: { list: [review] } })
  await appScoreMgr.updateAppValues('a1', true)
  await appScoreMgr.updateAppValues('a1', true)
  // The second call for the same app and user is answered from what is already held.
  expect(server.sent('cmdAppReviewsMy')).toHaveLength(1)
  expect([stars(), appScoreMgr.app_review_id, appScoreMgr.cost]).toEqual([[4, 0, 0], 'r1', 1250])

  actAs(USER_AUTH.AUTH_PHONE, 'another')
  server.answer({ cmdAppReviewsMy: {} })
  await appScoreMgr.updateAppValues('a1', true)
  expect([stars(), appScoreMgr.app_review_id, appScoreMgr.cost]).toEqual([[0, 0, 0], '', 0])

  server.answer({ cmdAppReviewsMy: refusal(10024) })
  expect(await appScoreMgr.updateAppValues('a2', true)).toBe(false)
  // A failed load leaves the manager empty instead of keeping the data of a1.
  expect(appScoreMgr).toMatchObject({ app_id: '', values: [] })
})

it.each([
  ['cmdAppReviewsAdd', [], { app_id: 'a1', content: '', pic_list: [] }],
  ['cmdAppReviewsUpdateScoreAndCost', [review], { app_reviews_id: 'r1' }],
] as const)('sends a confirmed rating once, by %s', async (name, list, data) => {
  const server = fakeServer({ cmdAppReviewsModelScore, cmdAppReviewsMy: { list: [...list] }, [name]: {} })
  // Set before loading, and still the cost that is sent at the end, although the review in the
  // second case has 1250.
  appScoreMgr.cost = 900
  await appScoreMgr.updateAppValues('a1', false)
  expect(appScoreMgr.checkValid()).toBe(true)
  const score_list = appScoreMgr.values
  for (const score of score_list) score.value = score.id === 'c' ? 3 : 4
  // The mean of 3, 4 and 4 is 3.67, so the expected 3.6 is cut off, not rounded up.
  expect(appScoreMgr.getScore()).toBe(3.6)
  expect(await appScoreMgr.updateScore('t1')).toBe(false)

  expect(await appScoreMgr.updateScoreAndCost('t1')).toMatchObject({ retcode: 0 })
  expect([await appScoreMgr.updateScore('t1'), appScoreMgr.checkValid()]).toEqual([false, false])
  // The calls of updateScore before and after added no request of this kind.
  expect(server.sent(name)).toEqual([{ ...data, score_list, page_id: 't1', cost: 900 }])
})
