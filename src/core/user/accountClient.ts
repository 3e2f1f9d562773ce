import { getDeviceId } from '@/core/phone/statistics'
import { checkRsp, command, sendRequest, webPost } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'

export interface ChildInfo {
  id: string | number
  avatar: string
  nickname: string
  /** Unix seconds */
  birthday: number
  /** 1 boy, 2 girl */
  sex: number
  /** What the user is to the child, such as "妈妈" */
  relation: string
  province: string
  city: string
  district: string
  address_id: string
  /** The school stage */
  stage: string
  is_default: boolean
}

/** Amounts of money in fen. Others than the user see only the public part. */
export interface UserProfile {
  uid: string
  name: string
  portrait: string
  personal_profile: string
  children: ChildInfo[]
  /** 0 no distributor, 1 a distributor, 2 applied */
  distributor: number
  distributor_forbid_flag: number
  /** Unix seconds */
  distributor_forbid_ts: number
  /** Works for the customer service */
  is_customer: number
  balance: number
  my_balance: number
  /** Unseen changes */
  new_balance: number
  gold: number
  my_gold: number
  new_gold: number
  my_coupon: number
  gift: { price: number }
  count_thread: number
  count_video_thread: number
  count_diary_book: number
  count_answer: number
  count_coupon: number
  has_password: boolean
  /** The bound number as others may see it */
  telephone: string
  real_phone: string
  is_phone_edit: number
  is_certification: number
  /** '' when no such account is bound */
  wx_nickname: string
  qq_nickname: string
  enter_community: number
  /** Minutes spent with family education (type 1) and the study coach (2) */
  browse_famedu_class_list: { type: number; time: number }[]
}

/** A user's profile, by default the signed-in user's own. It is empty when it could not be read. */
export async function getUserInfo(authorId = '', extraData: object = {}): Promise<Partial<UserProfile>> {
  const { data } = await sendRequest<UserProfile>(command.myInfo, { ...extraData, author_id: authorId })
  if (checkRsp(data)) return data.body
  await alertErrorString(data.retcode)
  return {}
}

export const modifyPhone = (phone: string, verify_code: string) =>
  webPost(command.modifyPhone, { phone, verify_code, device_id: getDeviceId() })

/** Takes the digest of the new password. */
export const modifyPassword = (password: string, verify_code: string) =>
  webPost(command.modifyPassword, { password, verify_code })

export interface PhoneCheck {
  /** Real-name checks that are left today */
  verify_result_count?: number
  real_name?: string
}

/** Asks whether a number is free (0) or belongs to the user (1). */
export const modifyNewPhone = (phone: string, is_certify: 0 | 1) =>
  sendRequest<PhoneCheck>(command.myVerifyPhone, { phone, is_certify })
