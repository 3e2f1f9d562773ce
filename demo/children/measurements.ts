/*
 * Keeps the heights and weights of children in a map by child id, and the heights of parents by
 * user. The list commands join these records with the children of the user who asks, while the
 * setters replace one kind of measurement at a time. `ownChild` is the gate to a single child for
 * these setters and for the commands that edit children. The first use of the map fills in the
 * seeded children.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { ChildInfo } from '../../src/core/session/records.ts'
import type { GrowthEntry, GrowthKind } from '../../src/features/children/growth/commands.ts'
import { listOf, number, shaped, textOrNumber } from '../../src/kit/check.ts'
import { type User, userById } from '../account/users.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { kept, keptByUser } from '../frame/store.ts'
import { girlsGrowth } from './growth.ts'

type Measurements = Record<GrowthKind, GrowthEntry[]>

/** Eight measurements over four years of a girl who is a little above the middle. The newest is four months old. */
function seedOf({ birthday }: ChildInfo): Measurements {
  // Cuts off the part of the day that has passed, so the seeded dates fall on whole days.
  const today = now() - (now() % DAY)
  const entries = (kind: GrowthKind) =>
    [0.45, 0.4, 0.2, 0.3, 0.1, 0.15, -0.1, -0.2].map((distance, place) => {
      // Place 0 is 120 days old and each further one 200 days older, so place 7 is 1520 days old
      // and the list already runs from the newest to the oldest.
      const date = today - (120 + place * 200) * DAY
      // The curves end at 18 years. An age beyond that would find no anchor and be reckoned from
      // the first two, hence the cap.
      return { date, [kind]: girlsGrowth[kind](Math.min((date - birthday) / (365 * DAY), 18), distance) }
    })
  return { height: entries('height'), weight: entries('weight') }
}

const byChild = kept('measurements', () => {
  const measured = userById('10001')?.children.filter(({ id }) => String(id).startsWith('小满')) ?? []
  return new Map(measured.map((child) => [child.id, seedOf(child)]))
})

/** A child's heights and weights, the newest first. */
export const measurementsOf = (child: ChildInfo): Measurements => byChild().get(child.id) ?? { height: [], weight: [] }

/**
 * The key is the id on the child's own record, so it does not matter whether the request sent text
 * or a number.
 */
export const forgetMeasurements = (child: ChildInfo) => void byChild().delete(child.id)

/**
 * The setter refuses 0, so a 0 can only be a starting value.
 */
export const parentHeights = keptByUser('parentHeights', (uid) =>
  uid === '10007' ? { papa_height: 176, mama_height: 162 } : { papa_height: 0, mama_height: 0 },
)

/**
 * Compares as text, so a request may send 5001 or '5001'. An unknown id and the id of another
 * user's child fail alike.
 */
export const ownChild = (user: User, id: ChildInfo['id']) =>
  user.children.find((child) => child.id === String(id)) ?? fail(errorCode.ERR_NOT_MY_THING)

const childList = (user: User, kind: GrowthKind) =>
  user.children.map((child) => {
    const { id, sex, birthday, avatar, nickname } = child
    return { id, sex, birthday, avatar, name: nickname, [kind]: measurementsOf(child)[kind] }
  })

on('childHeightList', {}, ({ user }) => ({ child_list: childList(user, 'height'), parent: parentHeights(user.uid) }))
on('childWeightList', {}, ({ user }) => ({ child_list: childList(user, 'weight') }))

/**
 * Both limits are exclusive. Text that is not a number becomes NaN, which fails both comparisons.
 */
const measure = (value: unknown): value is string | number =>
  textOrNumber(value) && Number(value) > 0 && Number(value) < 300

/**
 * Unlike a child's measurement, a parent's height may not be sent as text.
 */
const height = (value: unknown): value is number => number(value) && measure(value)

const listTakes = (kind: GrowthKind) => listOf(shaped({ date: number, [kind]: measure }))

function replaceList(child: ChildInfo, kind: GrowthKind, entries: GrowthEntry[]) {
  // Copies just the date and this kind's value, then sorts the copy with the newest first. Entries
  // with the same date all stay, in the order sent.
  const list = entries.map((entry) => ({ date: entry.date, [kind]: entry[kind] })).sort((a, b) => b.date - a.date)
  // The spread keeps the other kind, which would otherwise be lost; an empty list clears this kind
  // alone.
  byChild().set(child.id, { ...measurementsOf(child), [kind]: list })
}

on('setChildHeight', { auth: 1, takes: { child_id: textOrNumber, height: listTakes('height') } }, ({ data, user }) =>
  replaceList(ownChild(user, data.child_id), 'height', data.height),
)

on('setChildWeight', { auth: 1, takes: { child_id: textOrNumber, weight: listTakes('weight') } }, ({ data, user }) =>
  replaceList(ownChild(user, data.child_id), 'weight', data.weight),
)

on('setParentHeight', { auth: 1, takes: { papa_height: height, mama_height: height } }, ({ data, user }) => {
  Object.assign(parentHeights(user.uid), {
    papa_height: Number(data.papa_height),
    mama_height: Number(data.mama_height),
  })
})
