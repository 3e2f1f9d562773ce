/** The positions of the first and the last column of a chart */
export type AgeWindow = [first: number, last: number]

/** Widens a window by whole columns until it holds these ages. */
function holding(ages: number[], [first, last]: AgeWindow, youngest: number, oldest: number): AgeWindow {
  const from = ages.findLastIndex((column) => column <= youngest)
  const to = ages.findIndex((column) => column >= oldest)
  const end = ages.length - 1
  return [Math.max(Math.min(first, from), 0), Math.min(Math.max(last, to < 0 ? end : to), end)]
}

/** The columns around the ages of the records, which rise. */
export function windowOfRecords(ages: number[], recordAges: number[]): AgeWindow {
  const nearest = (age: number) => {
    const distances = ages.map((column) => Math.abs(column - age))
    return distances.indexOf(Math.min(...distances))
  }
  const [youngest, oldest] = [recordAges[0]!, recordAges.at(-1)!]
  const last = recordAges.length > 1 ? nearest(oldest) + 1 : nearest(oldest) || 2
  return holding(ages, [nearest(youngest) - 1, last], youngest, oldest)
}

const YEARS_AROUND = 2

/** Without records: the years around the child's age, or all of them without a child. */
export function windowOfAge(ages: number[], age?: number): AgeWindow {
  const end = ages.length - 1
  if (age === undefined) return [0, end]
  const years = Math.min(Math.max(Math.floor(age), 0), ages[end]!)
  return holding(ages, [end, 0], years - YEARS_AROUND, years + YEARS_AROUND)
}

const MOST_TICKS = 7

/** The ages that get a label: months only while the window is short, and no more years than fit. */
export function ticksOf(shownAges: number[]) {
  if (shownAges.at(-1)! - shownAges[0]! <= 1) return shownAges
  const years = shownAges.filter(Number.isInteger)
  const step = Math.ceil(years.length / MOST_TICKS)
  return years.filter((_, place) => place % step === 0)
}

export function labelOf(age: number) {
  if (age === 0) return '出生'
  return Number.isInteger(age) ? `${age}岁` : `${Math.round(age * 12)}月`
}
