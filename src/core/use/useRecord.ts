import { type Ref, ref } from 'vue'
import { MISSING } from '@/core/client/missing'
import { type LoadTimes, onLoadTime } from './loadTimes'
import { useUserLoads } from './useUserLoads'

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
  const { auto = true, needs, everyShow } = times
  const value = ref() as Ref<Value | undefined>
  const stateWithoutValue = ref<'loading' | 'failed' | 'missing'>('loading')
  let latestLoad = 0
  let loading: Promise<void> | undefined
  let owner: string | undefined
  const isLoaded = () => value.value !== undefined || stateWithoutValue.value === 'missing'
  const loads = useUserLoads(times, isLoaded)

  function refresh() {
    loading = loadAnew()
    return loading
  }

  async function loadAnew() {
    if (loads.isHeld()) return
    const thisLoad = ++latestLoad
    stateWithoutValue.value = 'loading'
    const result = await loads.run(load)
    if (thisLoad !== latestLoad || loads.isHeld()) return // a load that waited in the queue was answered for the visitor
    if (result === MISSING) drop('missing')
    else if (result !== undefined && result !== null) keep(result)
    else if (value.value === undefined || owner !== loads.askedFor) drop('failed')
  }

  function keep(result: Value) {
    value.value = result
    owner = loads.askedFor
  }

  function drop(reason: 'failed' | 'missing') {
    value.value = undefined
    stateWithoutValue.value = reason
  }

  function restart() {
    if (!loads.isHeld()) value.value = undefined
    return refresh()
  }

  async function whenLoaded() {
    const awaited = loading
    await awaited
    if (!isLoaded()) await (loading === awaited ? refresh() : loading)
    return value.value
  }

  // Also what is missing: after the loss of her session it may have been answered for the visitor.
  const hasFailed = () => value.value === undefined && stateWithoutValue.value !== 'loading'
  if (needs !== undefined || everyShow) onLoadTime(restart, refresh, times, hasFailed)
  else if (auto) void refresh()
  if (needs === undefined) loads.onAnotherUser(refresh)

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
