// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { forgetEverything } from '../../frame/store.ts'
import { send, signIn } from '../../frame/testClient.ts'
import { gainExperience } from '../members.ts'

// Signing and gained experience change the shared stores, so each case starts from the seeds
// again.
beforeEach(forgetEverything)

// can_up_dis ends at 0 in all four rows for different reasons: 89 points are below the 99 needed,
// two users are distributors by then, and one is barred.
test.each([
  ['with 89 points', '13800000012', errorCode.ERR_DISTRIBUTOR_LEVEL_COULD_NOT_GET, 0],
  ['with 120 points', '13800000014', errorCode.OK, 1],
  ['who has signed', '13800000003', errorCode.ERR_DISTRIBUTOR_SIGN_ALREADY, 1],
  ['who is barred', '13800000017', errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN, 0],
])('the signature of a user %s', async (_, phone, code, is_dis) => {
  // Lifts 10017 above the 99 points, so that the ban alone keeps this user out.
  gainExperience('10017', 200)
  const token = await signIn(phone)
  expect((await send('cmdSignAgreement', { level: 0 }, token)).retcode).toBe(code)
  expect((await send('checkIsDistrobitor', {}, token)).body).toEqual({ is_dis, can_up_dis: 0 })
})

test('leaving the centre clears the marks of its counts, and keeps those of the income', async () => {
  const token = await signIn('13800000003')
  const { body: before } = await send('cmdMarketCenter', {}, token)
  // Without a mark to begin with, the zero after leaving would prove nothing.
  expect(before.prompt_orders).toBeGreaterThan(0)

  await send('cmdPromptDistributorShare', {}, token)
  const cleared = { prompt_views: 0, prompt_news: 0, prompt_orders: 0, prompt_share: 0 }
  const { body: after } = await send('cmdMarketCenter', {}, token)
  expect(after).toMatchObject({ ...cleared, prompt_balance_ts: before.prompt_balance_ts })
})
