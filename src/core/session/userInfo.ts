import { reactive, ref } from 'vue'
import { record } from '@/kit/check'
import { writeStorage } from '@/kit/io/storage'
import { systemInfo } from '@/kit/phone/device'
import { readStoredUsers, type StoredUsers } from './storedUser'

/** The token of a user who isn't even registered as a visitor */
export const EMPTY = 'empty'
const PLACEHOLDER_UID = '0'
export const SHORTEST_TOKEN = 6

/** The settings of a user, by key. Each owner adds its own in its keys.ts. */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the values fill it
export interface UserSettings {}

interface UserRecord {
  uid: string
  token: string
  /** Settings of this user */
  configuration?: Record<string, unknown>
  /** What one screen leaves for another */
  temporary?: Record<string, unknown>
}

interface UserState {
  skinStyle: string
  isIosReview: boolean
  currUsr: string
  users: UserRecord[]
}

// The users come back once the servers are known; the skin is needed at once.
const { skinStyle = 'bright' } = readStoredUsers()

const state = reactive<UserState>({
  skinStyle,
  isIosReview: systemInfo().platform === 'ios',
  currUsr: '',
  users: [],
})

const findUser = (uid: string) => state.users.find((user) => user.uid === uid)

const persist = () => writeStorage('userInfo', state)

const placeholder = (): UserRecord => ({ uid: PLACEHOLDER_UID, token: EMPTY, configuration: {}, temporary: {} })

/** Stored values that are no record are dropped, and their user stays signed in. */
const valuesOf = (stored: unknown) => (record(stored) ? stored : undefined)

const mutations = {
  setSkinInfo(style: string) {
    state.skinStyle = style
    persist()
  },

  /** Takes over what was stored; without a user the placeholder stands in. */
  restoreLocal({ skinStyle = 'bright', currUsr, users = [] }: StoredUsers) {
    const restored = users.map(({ uid, token, configuration, temporary }) => ({
      uid,
      token,
      configuration: valuesOf(configuration),
      temporary: valuesOf(temporary),
    }))
    const isUsable = currUsr && users.length > 0
    state.skinStyle = skinStyle
    state.currUsr = isUsable ? currUsr : PLACEHOLDER_UID
    state.users = isUsable ? restored : [placeholder()]
  },

  /** Takes over the user and the token of another tab. What the screens of this one have left for each other stays. */
  followStored({ currUsr, users = [] }: StoredUsers) {
    const stored = users.find(({ uid }) => uid === currUsr)
    if (!stored) return
    const { uid, token } = stored
    const user = findUser(uid)
    if (user) user.token = token
    else state.users.push({ uid, token })
    state.currUsr = uid
  },

  /** Makes the user current. One who signed in before keeps the record and gets the new token. */
  onLogin({ uid, token = '', silentlyLogin = false }: { uid: string; token?: string; silentlyLogin?: boolean }) {
    state.currUsr = uid
    if (token.length < SHORTEST_TOKEN) return
    const user = findUser(uid)
    if (user) user.token = token
    else state.users.push({ uid, token })
    if (!silentlyLogin) persist()
  },

  /** Other users who signed in on this phone keep their records. */
  logout() {
    const others = state.users.filter(({ uid }) => uid !== state.currUsr && uid !== PLACEHOLDER_UID)
    state.users = [placeholder(), ...others]
    state.currUsr = PLACEHOLDER_UID
    persist()
  },

  updateCurUserToken(token: string) {
    const user = findUser(state.currUsr)
    if (!user || user.token === token) return
    user.token = token
    // A tab that was asleep may not have heard yet that another one has changed the user.
    if ((readStoredUsers().currUsr ?? state.currUsr) === state.currUsr) persist()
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
  /** The number behind the last "-" of the token, one of USER_AUTH; a visitor's without one */
  get getUserAuth() {
    const token = findUser(state.currUsr)?.token ?? ''
    return token.includes('-') ? Number(token.split('-').pop()) : 0
  },
  get isIosReview() {
    return state.isIosReview
  },
}

/** The uid of the user, who is restored a moment after the first page has opened; '' for none */
export const knownUid = () => userInfo.getUid ?? readStoredUsers().currUsr ?? ''

/** Not used yet. */
export function commitUserConfig<Key extends keyof UserSettings>(key: Key, value: UserSettings[Key]) {
  const user = userInfo.getCurrentUserInfo
  if (user) user.configuration = Object.assign(user.configuration ?? {}, { [key]: value })
}

/** Not used yet. */
export function getUserConfig<Key extends keyof UserSettings>(key: Key): UserSettings[Key] | null {
  return (userInfo.getCurrentUserInfo?.configuration?.[key] ?? null) as UserSettings[Key] | null
}

let endRestoring = () => {}

/** Ends when the user of the last run is back, or the registration of a visitor has worked or failed. */
export const userRestored = new Promise<void>((resolve) => {
  endRestoring = resolve
})

export const markUserRestored = () => endRestoring()

/** No visitor could be registered, so the app goes on with nobody, and its pages show what failed. */
export const isNobody = ref(false)

export const logout = () => userInfo.commit('logout')
export const updateCurUserToken = (token: string) => userInfo.commit('updateCurUserToken', token)

let isNewUser = false

/** Not used yet. Whether the account was made in this run of the app. */
export const getIsNewUser = () => isNewUser

export function setIsNewUser(isNew: boolean) {
  isNewUser = isNew
}
