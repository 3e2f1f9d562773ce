/*
 * Holds the numbers of push notices, the length of an SMS code and the server's refusals that
 * blame the code.
 */
import { errorCode } from '@/core/server/errorCode'

/**
 * Same members and numbers as its namesake in core/util/enums.
 */
export const push_notify_type = { community: 1, shop: 2, income: 3, distributor: 4, system: 5 } as const

export const push_notify_sub_type = {
  new_fans: 1,
  like_fav: 2,
  commented: 3,
  invite_answer: 4,
  new_answer: 5,
  focus_user_post: 6,
  order: 7,
  customer: 8,
  new_income: 9,
  incomed: 10,
  distributor: 11,
  system: 12,
} as const

export const VERIFY_CODE_LEGNTH = 4

/** The refusals that blame the SMS code */
export const WRONG_CODE: number[] = [
  errorCode.ERR_WRONG_VERIFY_CODE,
  errorCode.ERR_INVALID_VERFIY_CODE,
  errorCode.ERR_VERIFY_CODE_EXPIRED,
]
