import { errorCode } from './errorCode'

/** The codes for what is no longer there, or never was */
export const GONE: readonly number[] = [
  errorCode.ERR_TARGET_DELETED,
  errorCode.ERR_TARGET_NOT_EXISTS,
  errorCode.ERR_THREAD_NOT_EXIST,
  errorCode.ERR_FEEDS_NOT_EXIST,
  errorCode.ERR_DIARY_NOT_EXIST,
  errorCode.ERR_DIARY_BOOK_NOT_EXIST,
  errorCode.ERR_ASK_NOT_EXIST,
  errorCode.ERR_ANSWER_NOT_EXIST,
  errorCode.ERR_ANSWER_ID_NOT_EXIST,
  errorCode.ERR_COMMENT_NOT_EXIST,
  errorCode.ERR_REPLY_NOT_EXIST,
  errorCode.ERR_REPLY_NO_EXISTENT,
  errorCode.ERR_APP_REVIEWS_NOT_EXIST,
  errorCode.ERR_USER_NOT_EXIST,
  errorCode.ERR_ITEM_NOT_EXIST,
  errorCode.ERR_ITEM_BEEN_REMOVE,
  errorCode.ERR_COURSE_NOT_EXIST,
  errorCode.ERR_NOT_FOUND_ORDERS,
  errorCode.ERR_TOOL_NOT_FOUND_SCHOOL,
  errorCode.ERR_TOOL_NOT_FOUND_HOUSE,
]
