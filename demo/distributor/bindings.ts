import { DAY, now } from '../frame/clock.ts'
import { kept } from '../frame/store.ts'
import { isBanned, isDistributor } from './members.ts'
import { MAIN_DISTRIBUTOR, seededCustomers } from './people.ts'

/** Makes a user the customer of a distributor, for good. */
export interface Binding {
  uid: string
  distributor: string
  since: number
}

function seededBindings(): Binding[] {
  const uids = [...seededCustomers().map(({ uid }) => uid), '10001']
  return uids.map((uid, place) => ({ uid, distributor: MAIN_DISTRIBUTOR, since: now() - (90 + 6 * place) * DAY }))
}

const bindings = kept('bindings', () => new Map(seededBindings().map((binding) => [binding.uid, binding])))

/** The distributor whose customer a user is; "" for none. */
export const distributorOf = (uid: string) => bindings().get(uid)?.distributor ?? ''

export const customersOf = (uid: string) => [...bindings().values()].filter(({ distributor }) => distributor === uid)

/** Does nothing for a user who is bound already, or for a sharer who may win no customers. */
export function bindCustomer(uid: string, distributor: string) {
  if (bindings().has(uid) || uid === distributor || !isDistributor(distributor) || isBanned(distributor)) return
  bindings().set(uid, { uid, distributor, since: now() })
}
