import * as errorCode from './errorCodes'

/** The return codes of the server. */
export { errorCode }

/** Whether the server no longer knows the token that a command was sent with. */
export const isSessionLost = (code: number) =>
  code === errorCode.ERR_MSG_INVALID_USER || code === errorCode.ERR_USER_TOKEN_EXPIRED
