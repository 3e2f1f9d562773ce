import { expect, it } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { appScoreMgr, loadScores } from './appScoreMgr'

it("begins with the user's own stars, and never with those of another app", async () => {
  const dimensions = [
    { id: 1, key: '课程内容' },
    { id: 2, key: '老师讲解' },
  ]
  const review = { id: 'r1', score_list: [{ id: 1, name: '课程内容', value: 4 }] }
  fakeServer({
    cmdAppReviewsModelScore: { list: dimensions },
    cmdAppReviewsMy: { list: [review] },
  })
  expect(await loadScores('a1')).toBe(true)
  const values = [
    { id: 1, name: '课程内容', value: 4 },
    { id: 2, name: '老师讲解', value: 0 },
  ]
  expect(appScoreMgr).toMatchObject({ app_id: 'a1', app_review_id: 'r1', values })

  fakeServer({ cmdAppReviewsModelScore: refusal(10024) })
  expect(await loadScores('a2')).toBe(false)
  expect(appScoreMgr).toMatchObject({ app_id: '', app_review_id: '', values: [] })
})
