import { push, topRoute } from '@/kit/pages'
import { EMPTY, userInfo } from './userInfo'

export const USER_AUTH = { VISTOR: 0, REGISTED: 1, AUTH_PHONE: 2, AUTH_CREADIT: 3 } as const

export const isLoginShown = () => topRoute() === 'pages/login/login'

export const checkUserAuth = (level: number) => userInfo.getUserAuth >= level

/** Whether the user has the level; otherwise the login screen opens. */
export function checkUserAuthAndJump(level: number, firstOpen = 0): boolean {
  if (checkUserAuth(level)) return true
  const query = loginQuery(level, firstOpen)
  if (query && !isLoginShown()) void push('/pages/login/login', query)
  return false
}

/** Nothing for a user whom no login would give a higher level. */
function loginQuery(level: number, firstOpen: number) {
  if (userInfo.getUserAuth === USER_AUTH.REGISTED) return { isBindPhone: 1 }
  if (userInfo.getUserAuth !== USER_AUTH.VISTOR) return undefined
  return level === USER_AUTH.REGISTED ? {} : { noThird: 1, firstOpen }
}

/** Whether the server knows the user; a visitor counts. */
export const isLogin = () => (userInfo.getToken ?? EMPTY) !== EMPTY

export const checkUserVistor = () => isLogin() && userInfo.getUserAuth === USER_AUTH.VISTOR

/** False only for a visitor where a bound phone is needed: a registered user without one counts as signed in. */
export const checkIslogin = (level: number) =>
  level !== USER_AUTH.AUTH_PHONE || userInfo.getUserAuth !== USER_AUTH.VISTOR
