import { localMidnight } from '@/core/format/calendar'
import { getAge } from '@/core/format/time'
import { getDataTable, type TableRow } from '@/core/tables/dataMgr'
import { SEX } from '@/core/user/children'
import type { GrowthKind } from '../commands'
import { KINDS } from '../kinds'
import { dayOf, type MeasuredChild } from '../records/measurements'

/** One value for each age of its reference */
export interface Curve {
  name: string
  values: number[]
}

/** The percentile curves of one sex. Ages are in years and rise. */
export interface Reference {
  ages: number[]
  curves: Curve[]
}

export interface Point {
  age: number
  value: number
}

const OLDEST = 18

const PER_YEAR = { 天: 365, 月: 12, 岁: 1 }

/** The years of an age label such as "出生", "6月" or "3岁"; NaN for any other text. */
function yearsOf(label: string) {
  if (label === '出生') return 0
  const unit = Object.entries(PER_YEAR).find(([name]) => label.includes(name))
  return unit ? Number.parseFloat(label) / unit[1] : Number.NaN
}

/** Loads the two tables of a kind, and answers a function that gives the reference of a sex. */
export async function loadReferences(kind: GrowthKind) {
  const { tables } = KINDS[kind]
  const [boys, girls] = await Promise.all([getDataTable(tables.boy), getDataTable(tables.girl)])
  const columns = girls.data_obj.title_info.map(({ col_name }) => col_name).filter((name) => yearsOf(name) >= 0)
  const toCurve = (row: TableRow) => ({ name: String(row.LineName), values: columns.map((age) => Number(row[age])) })
  return (sex?: number): Reference => ({
    ages: columns.map(yearsOf),
    curves: (sex === SEX.boy ? boys : girls).data_obj.data.map(toCurve),
  })
}

export const percentileOf = ({ name }: Curve) => Number.parseInt(name, 10)

/** A curve between two of its columns; from the last column on it stays level. */
export function valueAt(ages: number[], { values }: Curve, age: number) {
  const next = ages.findIndex((column) => column > age)
  if (next <= 0) return values.at(next)!
  const share = (age - ages[next - 1]!) / (ages[next]! - ages[next - 1]!)
  return values[next - 1]! + share * (values[next]! - values[next - 1]!)
}

/** A child's records by age, the oldest first; none when the newest lies outside the ages of the curves. */
export function pointsOf({ records, birthday }: MeasuredChild): Point[] {
  const points = records.map((record) => ({
    age: yearsOf(getAge(localMidnight(dayOf(record)), birthday)),
    value: Number(record.value),
  }))
  const isCovered = ({ age }: Point) => age >= 0 && age <= OLDEST
  return points[0] && isCovered(points[0]) ? points.filter(isCovered).reverse() : []
}
