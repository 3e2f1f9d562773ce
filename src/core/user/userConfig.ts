import { reactive } from 'vue'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { push, topRoute } from '@/kit/pages'
import { systemInfo } from '@/kit/phone/device'

/** The token of a user who isn't even registered as a visitor */
export const EMPTY = 'empty'
const PLACEHOLDER_UID = '0'
const SHORTEST_TOKEN = 6

interface UserRecord {
  uid: string
  token: string
  /** Settings of this user */
  configuration?: Record<string, unknown>
  /** What one screen leaves for another */
  temporary?: Record<string, unknown>
}

export interface UserState {
  skinStyle: string
  isIosReview: boolean
  currUsr: string
  users: UserRecord[]
}

export const USER_AUTH = { VISTOR: 0, REGISTED: 1, AUTH_PHONE: 2, AUTH_CREADIT: 3 } as const

// The users come back once the servers are known; the skin is needed at once.
const { skinStyle = 'bright' } = readStorage<Partial<UserState>>('userInfo') || {}

const state = reactive<UserState>({
  skinStyle,
  isIosReview: systemInfo().platform === 'ios',
  currUsr: '',
  users: [],
})

const findUser = (uid: string) => state.users.find((user) => user.uid === uid)

const persist = () => writeStorage('userInfo', state)

const mutations = {
  setSkinInfo(style: string) {
    state.skinStyle = style
    persist()
  },

  /** Takes over what was stored; without a user the placeholder stands in. */
  restoreLocal({ skinStyle = 'bright', currUsr, users }: Partial<UserState>) {
    const isUsable = currUsr && Array.isArray(users) && users.length > 0
    const placeholder = { uid: PLACEHOLDER_UID, token: EMPTY, configuration: {}, temporary: {} }
    state.skinStyle = skinStyle
    state.currUsr = isUsable ? currUsr : PLACEHOLDER_UID
    state.users = isUsable ? users : [placeholder]
  },

  /** Makes the user current. One who signed in before keeps the record and gets the new token. */
  onLogin({ uid, token = '', silentlyLogin = false }: { uid: string; token?: string; silentlyLogin?: boolean }) {
    if (typeof uid !== 'string') return
    state.currUsr = uid
    if (token.length < SHORTEST_TOKEN) return
    const user = findUser(uid)
    if (user) user.token = token
    else state.users.push({ uid, token })
    if (!silentlyLogin) persist()
  },

  /** Other users who signed in on this phone keep their records. */
  logout() {
    state.users = state.users.filter((user) => user.uid !== state.currUsr)
    state.currUsr = PLACEHOLDER_UID
    const placeholder = findUser(PLACEHOLDER_UID)
    if (placeholder) Object.assign(placeholder, { configuration: {}, temporary: {} })
    persist()
  },

  updateCurUserToken(token: string) {
    const user = findUser(state.currUsr)
    if (!user || user.token === token) return
    user.token = token
    persist()
  },

  isIosReview(isOn: boolean) {
    state.isIosReview = isOn
  },
}

type Mutations = typeof mutations

/** Everyone who signed in on this phone, and who of them uses the app now. Screens follow it. */
export const userInfo = {
  state,
  commit<Name extends keyof Mutations>(name: Name, ...payload: Parameters<Mutations[Name]>) {
    const mutate = mutations[name] as (...payload: Parameters<Mutations[Name]>) => void
    mutate(...payload)
  },
  get getCurrentUserInfo() {
    return findUser(state.currUsr)
  },
  get getToken() {
    return findUser(state.currUsr)?.token
  },
  get getUid() {
    return findUser(state.currUsr)?.uid
  },
  /** The number behind the last "-" of the token */
  get getUserAuth() {
    const token = findUser(state.currUsr)?.token ?? ''
    return token.includes('-') ? Number(token.split('-').pop()) : USER_AUTH.VISTOR
  },
  get isIosReview() {
    return state.isIosReview
  },
}

function commitValue(map: 'configuration' | 'temporary', key: string, value: unknown) {
  const user = userInfo.getCurrentUserInfo
  if (!user) return
  user[map] ??= {}
  user[map][key] = value
}

function getValue<T>(map: 'configuration' | 'temporary', key: string) {
  return (userInfo.getCurrentUserInfo?.[map]?.[key] ?? null) as T | null
}

/** Leaves a value for another screen. It reaches storage with the next login, logout or new token. */
export const commitTemporaryConfig = (key: string, value?: unknown) => commitValue('temporary', key, value)
export const getTemporaryConfig = <T>(key: string) => getValue<T>('temporary', key)

export const commitUserConfig = (key: string, value: unknown) => commitValue('configuration', key, value)
export const getUserConfig = <T>(key: string) => getValue<T>('configuration', key)

export const logout = () => userInfo.commit('logout')
export const updateCurUserToken = (token: string) => userInfo.commit('updateCurUserToken', token)

export const isLoginShown = () => topRoute() === 'pages/login/login'

export const checkUserAuth = (level: number) => userInfo.getUserAuth >= level

/** Whether the user has the level; otherwise the login screen opens. */
export function checkUserAuthAndJump(level: number, firstOpen = 0): boolean {
  if (checkUserAuth(level)) return true
  const url = loginUrl(level, firstOpen)
  if (url && !isLoginShown()) push(url)
  return false
}

function loginUrl(level: number, firstOpen: number) {
  if (userInfo.getUserAuth === USER_AUTH.REGISTED) return '/pages/login/login?isBindPhone=1'
  if (userInfo.getUserAuth !== USER_AUTH.VISTOR) return ''
  return level === USER_AUTH.REGISTED ? '/pages/login/login' : `/pages/login/login?noThird=1&firstOpen=${firstOpen}`
}

/** Whether the server knows the user; a visitor counts. */
export const isLogin = () => (userInfo.getToken ?? EMPTY) !== EMPTY

export const checkUserVistor = () => isLogin() && userInfo.getUserAuth === USER_AUTH.VISTOR

/** False only for a visitor where a bound phone is needed: a registered user without one counts as signed in. */
export const checkIslogin = (level: number) =>
  level !== USER_AUTH.AUTH_PHONE || userInfo.getUserAuth !== USER_AUTH.VISTOR

let isNewUser = false

/** Whether the account was made in this run of the app. */
export const getIsNewUser = () => isNewUser

export function setIsNewUser(isNew: boolean) {
  isNewUser = isNew
}
