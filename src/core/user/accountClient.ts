import { requestBody, sendRequest } from '@/core/client/requests'
import { getDeviceId } from '@/core/phone/statistics'
import type { Flag } from '@/core/server/contract'
import type { PublicProfile, SeenMarks, UserProfile } from '@/core/session/records'

/** The signed-in user's own profile, or the public one of an author. Nothing when it could not be read. */
export function getUserInfo(authorId?: '', seen?: SeenMarks): Promise<UserProfile | undefined>
export function getUserInfo(authorId: string): Promise<PublicProfile | undefined>
export function getUserInfo(authorId = '', seen: SeenMarks = {}): Promise<PublicProfile | undefined> {
  return requestBody('myInfo', { author_id: authorId, ...seen })
}

export const modifyPhone = (phone: string, verify_code: string) =>
  sendRequest('modifyPhone', { phone, verify_code, device_id: getDeviceId() })

/** Takes the digest of the new password. */
export const modifyPassword = (password: string, verify_code: string) =>
  sendRequest('modifyPassword', { password, verify_code })

/** Asks whether a number is free (0), or also registered in the name of the account's holder (1). */
export const modifyNewPhone = (phone: string, is_certify: Flag) => sendRequest('myVerifyPhone', { phone, is_certify })
