// @vitest-environment node
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send } from '../frame/testClient.ts'
import { inviterOf } from './invitations.ts'

/**
 * Answers the retcode alone, so a refusal can be compared like a success.
 */
const invite = async (phone: string, user_id: string) =>
  (await send('cmdInviteDownload', { activity_id: '', phone, user_id })).retcode
/**
 * Here the phone number itself serves as the login token. The uid that comes back is what
 * inviterOf looks up.
 */
const enter = async (phone: string) =>
  (await send('userOneClickLogin', { token: phone, channel: 1, attribution: 0 })).body.uid

it('credits the first inviter of a number once it registers', async () => {
  // The second invitation is refused and must not replace the first, so the credit stays with
  // 10003.
  expect(await invite('13911112222', '10003')).toBe(errorCode.OK)
  expect(await invite('13911112222', '10004')).toBe(errorCode.ERR_HAVE_INVITE_DOWNLOAD)
  expect(inviterOf(await enter('13911112222'))).toBe('10003')
})

it('credits nobody for an account that was there before', async () => {
  // The command stores an invitation without asking whether the number has an account. Entering an
  // old account must not mark it as accepted.
  await invite(PARENT, '10003')
  expect(inviterOf(await enter(PARENT))).toBeUndefined()
})

it('refuses an unknown inviter and a bad number', async () => {
  // The number is valid here, so the unknown inviter is the reason; below, the number fails first.
  expect(await invite('13911113333', 'nobody')).toBe(errorCode.ERR_NOT_FOUND_USER)
  expect(await invite('12345', '10003')).toBe(errorCode.ERR_INVALID_PHONE)
})
