// @vitest-environment node
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { apps } from '../courses/apps.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { dimensions } from './dimensions.ts'

/**
 * The fields that every add or update must send, even when only the quick score counts.
 */
const QUICK = { content: '', pic_list: [], cost: 0, page_id: '' }
/**
 * Three stars in each dimension, which makes a star of 2 * 3 = 6.
 */
const score_list = dimensions.map(({ id, key }) => ({ id, name: key, value: 3 }))

it("keeps one review a user, and works out the app's grade and shares from it", async () => {
  const token = await signIn(PARENT)
  // Without a reputation an app gets no reviews by strangers, so the grade rests on this one
  // review alone.
  const app_id = apps.find(({ reputation }) => !reputation)!.id
  const app = async () => (await send('shopOnlineAppDetail', { app_id, is_self_filter: 1 }, token)).body

  const { id } = (await send('cmdAppReviewsAdd', { ...QUICK, app_id, star: 8 }, token)).body
  // A star of 8 is four stars, so the fourth share is 100 percent.
  expect(await app()).toMatchObject({ grade_final: 8, star_list: [0, 0, 0, 100, 0], self_app_reviews_id: id })

  const again = await send('cmdAppReviewsAdd', { ...QUICK, app_id, score_list, content: '一般' }, token)
  // The same id shows that the second add changed the first review.
  expect(again.body.id).toBe(id)
  expect(await app()).toMatchObject({ grade_final: 6, self_star: 6, grade_user_num: 1, review_num: 1 })
  // This command gives the grade in stars: 6 / 2 = 3.
  expect((await send('cmdAppReviewsModelScore', { app_id })).body).toMatchObject({ grade_final: 3, user_num: 1 })

  await send('appReviewsDel', { app_reviews_id: id }, token)
  expect(await app()).toMatchObject({ grade_final: 0, star_list: [0, 0, 0, 0, 0], self_star: 0 })
})

it('leaves a written review as it is when its quick score changes', async () => {
  const token = await signIn(PARENT)
  // Written by the user who is signed in; otherwise the update would be refused.
  const before = await send('cmdAppReviewsDetail', { app_reviews_id: 'ar2' })
  await send('cmdAppReviewsUpdate', { ...QUICK, app_reviews_id: 'ar2', star: 2 }, token)
  // The detail leaves out `star`, so a changed quick score doesn't show here. The next check reads
  // it from the app instead.
  expect(await send('cmdAppReviewsDetail', { app_reviews_id: 'ar2' })).toEqual(before)
  expect((await send('shopOnlineAppDetail', { app_id: 'a5', is_self_filter: 1 }, token)).body.self_star).toBe(2)
})

it('lets nobody but its author change or delete a review', async () => {
  const token = await signIn(PARENT)
  // Holds the fields of all three commands, so that each gets past the check of its data and fails
  // on the author.
  const theirs = { ...QUICK, app_reviews_id: 'ar1', score_list }
  for (const name of ['cmdAppReviewsUpdate', 'cmdAppReviewsUpdateScoreAndCost', 'appReviewsDel'] as const) {
    // The second argument names the command in the message if the check fails.
    expect((await send(name, theirs, token)).retcode, name).toBe(errorCode.ERR_NOT_MY_THING)
  }
})
