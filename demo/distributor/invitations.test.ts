/*
 * Follows an invitation from the text message code to membership, with its refusals and the
 * campaign that waives conditions. Applications are sent without a token, since the code proves
 * who owns the number. The stores are reset before each test, because applying adds members and
 * uses up codes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { codeFor } from '../account/sms.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { setCampaign } from './invitations.ts'
import { memberOf } from './members.ts'

const INVITER = '10003'
const STRANGER = '13912345678'

beforeEach(() => {
  forgetEverything()
  vi.spyOn(console, 'log').mockImplementation(() => {})
})

/**
 * Requests a real code and reads it back from the store, so each call yields an application that
 * can pass the code check once.
 */
async function applicationOf(phone: string, invite_id = INVITER) {
  await send('sendAuthCode', { phone })
  return { invite_id, phone, verify_code: codeFor(phone) ?? '' }
}

// 10016 is seeded with 9900 fen spent, which is enough; 10015 with 9899 is refused further down.
test('the check leaves the code good, and the application uses it up', async () => {
  const application = await applicationOf('13800000016')
  expect((await send('applyDistributorCheck', application)).body).toEqual({ name: '新手妈妈' })
  expect((await send('applyDistributor', application)).body.uid).toBe('10016')
  expect(memberOf('10016')?.inviter).toBe(INVITER)
  expect((await send('applyDistributor', application)).retcode).toBe(errorCode.ERR_VERIFY_CODE_EXPIRED)
})

// 10015 would be refused for spending too little, but the wrong code must be answered first and
// with an empty body.
test.each(['applyDistributorCheck', 'applyDistributor'] as const)('%s tells nothing without the code', async (name) => {
  const application = { ...(await applicationOf('13800000015')), verify_code: 'none' }
  expect(await send(name, application)).toEqual({ retcode: errorCode.ERR_WRONG_VERIFY_CODE, body: {} })
})

// The first three rows fail on the inviter: no distributor, a banned one, and the applicant
// herself. Only the last two carry a token, because an unmet condition is reported after the
// login, while the other refusals come before it.
test.each([
  ['13800000016', '10001', errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE, []],
  ['13800000016', '10010', errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE, []],
  ['13800000003', INVITER, errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE, []],
  ['13800000009', INVITER, errorCode.ERR_DISTRUBUTOR_APPLY_EXISTS, []],
  ['13800000017', INVITER, errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN, ['forbid_ts']],
  ['13800000015', INVITER, errorCode.ERR_COST_MONEY_NO_ENOUGH, ['token']],
  [STRANGER, INVITER, errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER, ['token']],
])('%s, invited by %s, is refused with %i', async (phone, inviter, code, carried) => {
  const { retcode, body } = await send('applyDistributor', await applicationOf(phone, inviter))
  expect([retcode, ['token', 'forbid_ts'].filter((field) => field in body)]).toEqual([code, carried])
  // Refusals before the login carry no uid, so this line matters for the last two rows: they are
  // signed in, yet must not be members.
  expect(memberOf(body.uid ?? '')).toBeUndefined()
})

test('the campaign waives the conditions for those who take part, until it ends', async () => {
  const takePart = async (phone: string) => (await send('shopCheckPosterDis', {}, await signIn(phone))).retcode
  // 10009 has 99 points and is still level 0, below the 300 of level 1. 10003 has 640, passes, and
  // is noted as taking part.
  expect([await takePart(PARENT), await takePart('13800000009'), await takePart('13800000003')]).toEqual([
    errorCode.ERR_NOT_DISTRIBUTOR,
    errorCode.ERR_SHOP_DIS_LEVEL_TOO_LOW,
    errorCode.OK,
  ])
  const application = await applicationOf(STRANGER)
  const check = async (invite_id: string) =>
    (await send('applyDistributorCheck', { ...application, invite_id })).retcode
  // The check doesn't use up the code, so one application serves all calls. 10009 may invite but
  // takes no part, so the stranger still needs an account there.
  expect([await check(INVITER), await check('10009')]).toEqual([
    errorCode.OK,
    errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER,
  ])

  // 10003 stays among those who take part, so the state alone must end the waiver.
  setCampaign('ended')
  expect(await check(INVITER)).toBe(errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER)
})
