import { errorCode } from '../../src/core/server/errorCode.ts'
import { allUsers, isCast } from '../account/users.ts'
import { fail } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { type Circle, circles } from './circles.ts'

interface Membership {
  /** The user has been to the community tab. */
  hasEntered: boolean
  /** The place of each followed circle in the user's own order, by the circle's id */
  places: Map<string, number>
}

const NEWCOMER = '10021'
const WITHOUT_CIRCLES = '10002'

export const membership = keptByUser('memberships', (uid): Membership => {
  const hasEntered = isCast(uid) && uid !== NEWCOMER
  const places = hasEntered && uid !== WITHOUT_CIRCLES ? { c107: 3, c102: 1, c103: 2 } : {}
  return { hasEntered, places: new Map(Object.entries(places)) }
})

/** The circle, unless there is none with that id: then the command ends. */
export const existingCircle = (id: string): Circle =>
  circles.find(({ _id }) => _id === id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)

export const isMember = (uid: string, circleId: string) => membership(uid).places.has(circleId)

export const memberCount = (circleId: string) => allUsers().filter(({ uid }) => isMember(uid, circleId)).length

/** In the order in which they were followed, each with its place in the user's own order. */
export const circlesOf = (uid: string) =>
  [...membership(uid).places].map(([id, index]) => ({ ...existingCircle(id), index }))

/** A circle that is followed anew comes last. */
export function join(uid: string, { _id }: Circle) {
  const { places } = membership(uid)
  if (!places.has(_id)) places.set(_id, Math.max(0, ...places.values()) + 1)
}

export function leave(uid: string, { _id }: Circle) {
  membership(uid).places.delete(_id)
}
