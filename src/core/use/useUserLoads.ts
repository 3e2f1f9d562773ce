import { watch } from 'vue'
import { checkUserAuth, checkUserVistor, isLogin, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { openingHere } from '@/kit/pages'
import type { LoadTimes } from './loadTimes'
import { tryToLoad } from './tryToLoad'

/** Runs the loads of one record or list, and knows for whom. */
export function useUserLoads({ isForm }: LoadTimes, isLoaded: () => boolean) {
  const opening = openingHere()
  /** Nothing while the latest load waits for the user */
  let askedFor: string | undefined
  let wasAskedAsUser = false
  let hasTriedNewVisitor = false

  async function run<Value>(load: () => Promise<Value>) {
    askedFor = undefined
    const result = await tryToLoad(() => {
      askedFor = userInfo.getUid ?? ''
      wasAskedAsUser = checkUserAuth(USER_AUTH.REGISTED)
      return load()
    }, opening)
    if (result !== undefined && result !== null) hasTriedNewVisitor = false
    return result
  }

  /** A load that the server answers with "unknown user" brings a new visitor, for whom it must not repeat without end. */
  function followUser(uid: string, reload: () => unknown) {
    if (askedFor === undefined || askedFor === uid || (hasTriedNewVisitor && checkUserVistor())) return
    if (isForm && isLoaded() && checkUserVistor()) return
    hasTriedNewVisitor = checkUserVistor()
    void reload()
  }

  return {
    get askedFor() {
      return askedFor
    },
    run,
    /** A visitor stands in for the user whose form this is. */
    isHeld: () => Boolean(isForm) && isLoaded() && wasAskedAsUser && !checkUserAuth(USER_AUTH.REGISTED),
    /** Runs when another user has come since the latest load. */
    onAnotherUser(reload: () => unknown) {
      watch(
        () => isLogin() && userInfo.getUid,
        (uid) => uid && followUser(uid, reload),
      )
    },
  }
}
