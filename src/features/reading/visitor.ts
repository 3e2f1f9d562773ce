import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'

/** Whether the user reads without an account. It is reactive. */
export const isVisitor = () => !checkUserAuth(USER_AUTH.REGISTED)
