import { number, oneOf } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'

/** The longest stay in the study coach, in minutes, by the kind of course */
const minutes = keptByUser('browseMinutes', () => new Map<number, number>())

export const courseKind = oneOf(1, 2)

export const browseTimesOf = (uid: string) => [...minutes(uid)].map(([type, time]) => ({ type, time }))

on('cmdFamEduBrowse', { takes: { type: courseKind, time: number } }, ({ data, user }) => {
  const known = minutes(user.uid)
  known.set(data.type, Math.max(known.get(data.type) ?? 0, data.time))
})
