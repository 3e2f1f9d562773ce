import { watch } from 'vue'
import { back, onShow, usePage } from '@/kit/pages'
import { checkUserAuth, checkUserAuthAndJump, isLogin, USER_AUTH } from './userAuth'
import { isNobody, userInfo } from './userInfo'

const currentUid = () => (isLogin() || isNobody.value ? userInfo.getUid : undefined)

/**
 * Runs as soon as the server knows the user, at once if it does, and again for another one. A visitor counts, and so does
 * nobody where no visitor could be registered: the loads then fail, and can be tried again.
 */
export function onUser(hook: () => void) {
  watch(currentUid, (uid) => uid && hook(), { immediate: true, flush: 'sync' })
}

/** Runs when another user takes the place of the one whom the page has known, so that it can drop what was hers. */
export function onAnotherUser(hook: () => void) {
  let known: string | undefined
  onUser(() => {
    if (known && known !== userInfo.getUid) hook()
    known = userInfo.getUid
  })
}

/** Runs each time the user sees the page, but not before the server knows the user. */
export function onUserShow(hook: () => void) {
  const { active } = usePage()
  onShow(() => currentUid() && hook())
  watch(currentUid, (uid) => uid && active.value && hook(), { flush: 'sync' })
}

/** Pages that send their user to the login, or leave, in this very moment */
const moving = new WeakSet<object>()

/** What a page loads may all need the login, but asks for it, and leaves, only once. */
function moveOnce(page: object, move: () => unknown) {
  if (moving.has(page)) return
  moving.add(page)
  queueMicrotask(() => moving.delete(page))
  move()
}

interface Needs {
  /** The level that the page needs; by default a bound phone */
  level?: number
  /** The page may hold what the user has typed, so it stays open for her when she loses her session. */
  isForm?: boolean
}

/** As onUserShow, for a page that needs a login. Others are sent there, and leave if they return without. */
export function onPhoneUserShow(hook: () => void, { level = USER_AUTH.AUTH_PHONE, isForm = false }: Needs = {}) {
  const page = usePage()
  let wasSentToLogin = false
  let isHeld = false
  onUserShow(() => {
    if (checkUserAuth(level)) {
      wasSentToLogin = false
      isHeld = isForm
      hook()
    } else if (!wasSentToLogin) {
      wasSentToLogin = true
      moveOnce(page, () => checkUserAuthAndJump(level))
    } else if (!isHeld) moveOnce(page, back)
  })
}
