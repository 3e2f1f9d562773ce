import { shallowReactive } from 'vue'
import { cachedIds, cacheExpire } from '@/core/base/cacheExpire'
import { checkUserVistor } from '@/core/session/userAuth'

const DAYS = 7

/** Storage tells nobody of a change, so the cards follow this. */
const openedInThisRun = shallowReactive(new Set<string>())

/** Whether the user has opened the entry from a thread card. It is reactive. */
export const isRead = (id: string) => openedInThisRun.has(id) || cachedIds('circleCache').includes(id)

/** A visitor's mark lasts until the next launch. */
export function markRead(id: string) {
  cacheExpire('circleCache', id, checkUserVistor() ? 0 : DAYS)
  openedInThisRun.add(id)
}
