import { type Ref, ref, watch } from 'vue'
import { MISSING } from '@/core/client/missing'
import { checkUserAuth, checkUserVistor, isLogin, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { openingHere } from '@/kit/pages'
import { type LoadTimes, onLoadTime } from './loadTimes'
import { tryToLoad } from './tryToLoad'

export { MISSING }

export interface LoadedRecord<Value> {
  /** There from the first success on; a screen may change and replace it. */
  value: Value | undefined
  /** ready: there is a value, also while it is refreshed and after a refresh that failed. */
  readonly state: 'loading' | 'ready' | 'failed' | 'missing'
  /** Loads it anew; the value stays until the new one is there. */
  refresh(): Promise<void>
  /** Drops the value and loads anew, for another id or filter. */
  restart(): Promise<void>
  /**
   * The value, for an action that depends on it: waits for what is on its way, and asks once more for what has failed.
   * Nothing when it still isn't there, which the user has been told.
   */
  whenLoaded(): Promise<Value | undefined>
}

/**
 * One thing that a screen loads, to be drawn by KsRecord. It is loaded once the user is known, and again for another
 * user. A load that answers nothing, or throws, has failed.
 */
export function useRecord<Value>(
  load: () => Promise<Value | typeof MISSING | null | undefined>,
  times: LoadTimes = {},
): LoadedRecord<Value> {
  const { auto = true, needs, everyShow, isForm } = times
  const opening = openingHere()
  const value = ref() as Ref<Value | undefined>
  const stateWithoutValue = ref<'loading' | 'failed' | 'missing'>('loading')
  let latestLoad = 0
  let loading: Promise<void> | undefined
  /** For whom the latest load has asked; nothing while it waits for the user. */
  let askedFor: string | undefined
  let owner: string | undefined
  let wasAskedAsUser = false
  let hasTriedNewVisitor = false

  /** A visitor stands in for the user whose form this is. */
  const isHeld = () => isForm && isLoaded() && wasAskedAsUser && !checkUserAuth(USER_AUTH.REGISTED)

  function refresh() {
    loading = loadAnew()
    return loading
  }

  async function loadAnew() {
    if (isHeld()) return
    const thisLoad = ++latestLoad
    askedFor = undefined
    stateWithoutValue.value = 'loading'
    const result = await tryToLoad(() => {
      askedFor = userInfo.getUid ?? ''
      wasAskedAsUser = checkUserAuth(USER_AUTH.REGISTED)
      return load()
    }, opening)
    if (thisLoad !== latestLoad || isHeld()) return // a load that waited in the queue was answered for the visitor
    if (result === MISSING) drop('missing')
    else if (result !== undefined && result !== null) keep(result)
    else if (value.value === undefined || owner !== askedFor) drop('failed')
  }

  function keep(result: Value) {
    value.value = result
    owner = askedFor
    hasTriedNewVisitor = false
  }

  function drop(reason: 'failed' | 'missing') {
    value.value = undefined
    stateWithoutValue.value = reason
  }

  const isLoaded = () => value.value !== undefined || stateWithoutValue.value === 'missing'

  function restart() {
    if (!isHeld()) value.value = undefined
    return refresh()
  }

  async function whenLoaded() {
    const awaited = loading
    await awaited
    if (!isLoaded()) await (loading === awaited ? refresh() : loading)
    return value.value
  }

  /** A load that the server answers with "unknown user" brings a new visitor, for whom it must not repeat without end. */
  function followUser(uid: string) {
    if (askedFor === undefined || askedFor === uid || (hasTriedNewVisitor && checkUserVistor())) return
    if (isForm && isLoaded() && checkUserVistor()) return
    hasTriedNewVisitor = checkUserVistor()
    void refresh()
  }

  if (needs !== undefined || everyShow) onLoadTime(refresh, refresh, times)
  else if (auto) void refresh()
  if (needs === undefined)
    watch(
      () => isLogin() && userInfo.getUid,
      (uid) => uid && followUser(uid),
    )

  return {
    get value() {
      return value.value
    },
    set value(changed) {
      value.value = changed
    },
    get state() {
      return value.value === undefined ? stateWithoutValue.value : 'ready'
    },
    refresh,
    restart,
    whenLoaded,
  }
}
