import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, requestBody, sendRequest } from '@/core/client/requests'
import { getDeviceId } from '@/core/phone/statistics'
import type { Flag } from '@/core/server/contract'
import type { PublicProfile, SeenMarks, UserProfile } from '@/core/session/records'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'

/** The signed-in user's own profile, or the public one of an author. Nothing when it could not be read. */
export function getUserInfo(authorId?: '', seen?: SeenMarks): Promise<UserProfile | undefined>
export function getUserInfo(authorId: string): Promise<PublicProfile | undefined>
export function getUserInfo(authorId = '', seen: SeenMarks = {}): Promise<PublicProfile | undefined> {
  return requestBody('myInfo', { author_id: authorId, ...seen })
}

/** A code from an SMS is refused when it's too old, and when it has done its work. */
export const USED_CODE: number[] = [errorCode.ERR_VERIFY_CODE_EXPIRED, errorCode.ERR_INVALID_VERFIY_CODE]

export const modifyPhone = (phone: string, verify_code: string) =>
  sendOnce(
    'modifyPhone',
    { phone, verify_code, device_id: getDeviceId() },
    { codes: USED_CODE, findOutcome: () => findBoundPhone(phone) },
  )

/** The first number of an account brings a new token, for which it takes another try with a new code. */
async function findBoundPhone(phone: string) {
  return (await isOwnPhone(phone)) ? {} : undefined
}

/** Whether the signed-in user has that number */
export const isOwnPhone = async (phone: string) =>
  checkUserAuth(USER_AUTH.AUTH_PHONE) && (await getUserInfo())?.real_phone === phone

/** Takes the digest of the new password. */
export const modifyPassword = (phone: string, password: string, verify_code: string) =>
  sendOnce(
    'modifyPassword',
    { password, verify_code },
    { codes: USED_CODE, findOutcome: () => findLogin(phone, password) },
  )

/** Takes the digest of the new password. */
export const resetPassword = (data: { phone: string; verify_code: string; new_password: string }) =>
  sendOnce('forgetpwd', data, { codes: USED_CODE, findOutcome: () => findLogin(data.phone, data.new_password) })

/** Only a login shows which password an account has. */
async function findLogin(phone: string, password: string) {
  const reply = await sendRequest('loginByPwd', { phone, password }, { showError: false })
  return checkRsp(reply) ? reply.body : undefined
}

/** Asks whether a number is free (0), or also registered in the name of the account's holder (1). */
export const modifyNewPhone = (phone: string, is_certify: Flag) => sendRequest('myVerifyPhone', { phone, is_certify })
