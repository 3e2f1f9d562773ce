import { requestBody, submit } from '@/core/client/requests'
import { type Day, localDayOf } from '@/core/format/calendar'
import { DAY, toDate } from '@/core/format/time'
import { findChild, loadChildren } from '@/core/user/children'
import type { ChildGrowth, GrowthKind, ParentHeights } from '../commands'

export interface Measurement {
  date: number
  value: string | number
}

export interface MeasuredChild extends Pick<ChildGrowth, 'id' | 'sex' | 'birthday' | 'avatar' | 'name'> {
  /** The newest first */
  records: Measurement[]
}

export const dateOf = ([year, month, date]: Day) => Date.UTC(year, month - 1, date) / 1000

/** The app stores a day as its midnight in UTC, which is still the day before in the west. */
export function dayOf({ date }: Measurement): Day {
  if (date % DAY !== 0) return localDayOf(date)
  const stored = toDate(date)
  return [stored.getUTCFullYear(), stored.getUTCMonth() + 1, stored.getUTCDate()]
}

export const isBeforeBirth = (day: Day, birthday: number) => birthday > dateOf(day) + DAY

const newestFirst = (records: Measurement[]) => [...records].sort((a, b) => b.date - a.date)

/** The list with a record in the place of the edited one. A new record replaces one of the same day. */
export function withRecord(records: Measurement[], record: Measurement, edited?: Measurement) {
  const replaced = edited ?? records.find(({ date }) => date === record.date)
  return newestFirst(replaced ? records.map((one) => (one === replaced ? record : one)) : [...records, record])
}

/** Whether the newest record of a list that had one is another now. */
export function hasOtherNewest([before]: Measurement[], [after]: Measurement[]) {
  return before !== undefined && (before.date !== after?.date || Number(before.value) !== Number(after.value))
}

/** What stays in a field for cm or kg after a key: one decimal at most, and a number above 0 and below 300. */
export function filterMeasure(typed: string) {
  const text = /^(\d+(\.\d?)?)?$/.test(typed) ? typed : typed.slice(0, -1)
  return Number(text) > 0 && Number(text) < 300 ? text : ''
}

/** Every child with its records of a kind. The birthday of the child's file wins over that of the growth list. */
export async function loadGrowth(kind: GrowthKind) {
  const growth: Promise<{ child_list: ChildGrowth[]; parent?: ParentHeights } | undefined> = requestBody(
    kind === 'height' ? 'childHeightList' : 'childWeightList',
    {},
  )
  const [body, files] = await Promise.all([growth, loadChildren()])
  if (!body || !files) return undefined

  const children = body.child_list.map((child): MeasuredChild => {
    const { id, sex, avatar, name } = child
    const records = (child[kind] ?? []).map((entry) => ({ date: entry.date, value: entry[kind] ?? '' }))
    return { id, sex, avatar, name, birthday: (findChild(files, id) ?? child).birthday, records: newestFirst(records) }
  })
  return { children, parent: body.parent }
}

/** Replaces the child's whole list; the child has the new one only once the server has taken it. */
export async function saveRecords(kind: GrowthKind, child: MeasuredChild, records: Measurement[]) {
  const refusal = records.length < child.records.length ? '删除失败，请重试' : '保存失败，请重试'
  const entries = records.map(({ date, value }) => ({ date, [kind]: value }))
  const isTaken = await (kind === 'height'
    ? submit('setChildHeight', { child_id: child.id, height: entries }, refusal)
    : submit('setChildWeight', { child_id: child.id, weight: entries }, refusal))
  if (isTaken) child.records = records
  return Boolean(isTaken)
}
