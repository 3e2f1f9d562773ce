// Reference curves, made from the middle and the spread at a few ages; the ages between lie on straight lines.

type Anchor = readonly [years: number, median: number, spread: number]

const AGES = ['出生', '3月', '6月', '9月', ...years(1, 18)]

function years(first: number, last: number) {
  return Array.from({ length: last - first + 1 }, (_, place) => `${first + place}岁`)
}

/** How many spreads a percentile lies from the middle */
const PERCENTILES = { 3: -1.88, 10: -1.28, 25: -0.67, 50: 0, 75: 0.67, 90: 1.28, 97: 1.88 }

/** In cm */
const boysHeight: Anchor[] = [
  [0, 50.4, 1.7],
  [0.25, 62, 2.2],
  [0.5, 68.4, 2.3],
  [1, 76.5, 2.6],
  [2, 88.5, 3.2],
  [3, 96.8, 3.8],
  [6, 117.7, 5],
  [10, 140.2, 6.4],
  [12, 151.9, 7.9],
  [14, 165.9, 7],
  [16, 171.6, 6],
  [18, 172.7, 6],
]
const girlsHeight: Anchor[] = [
  [0, 49.7, 1.7],
  [0.25, 60.6, 2.1],
  [0.5, 66.8, 2.2],
  [1, 75, 2.6],
  [2, 87.2, 3.2],
  [3, 95.6, 3.7],
  [6, 116.6, 4.9],
  [10, 140.1, 6.6],
  [12, 152.4, 6.5],
  [14, 158.6, 5.6],
  [16, 160.1, 5.4],
  [18, 160.6, 5.4],
]

/** In kg */
const boysWeight: Anchor[] = [
  [0, 3.3, 0.4],
  [0.25, 6.7, 0.7],
  [0.5, 8.4, 0.9],
  [1, 10.1, 1],
  [3, 14.7, 1.6],
  [6, 21.3, 3],
  [10, 33.7, 6.4],
  [14, 53.4, 9.6],
  [18, 61.4, 8.9],
]
const girlsWeight: Anchor[] = [
  [0, 3.2, 0.4],
  [0.25, 6.1, 0.7],
  [0.5, 7.8, 0.8],
  [1, 9.4, 1],
  [3, 14.1, 1.6],
  [6, 20.4, 2.8],
  [10, 31.8, 5.9],
  [14, 47.8, 6.7],
  [18, 51.6, 6.1],
]

export const growthCurves = {
  fam_boy_shengao: curves(boysHeight),
  fam_girl_shengao: curves(girlsHeight),
  fam_boy_tizhong: curves(boysWeight),
  fam_girl_tizhong: curves(girlsWeight),
}

/** One row for each percentile, one column for each age. */
function curves(anchors: Anchor[]) {
  return Object.entries(PERCENTILES).map(([percentile, distance], place) => ({
    Id: place + 1,
    LineName: `${percentile}th`,
    ...Object.fromEntries(AGES.map((age) => [age, valueAt(anchors, yearsOf(age), distance)])),
  }))
}

function yearsOf(age: string) {
  const number = Number.parseInt(age, 10) || 0
  return age.endsWith('月') ? number / 12 : number
}

function valueAt(anchors: Anchor[], age: number, distance: number) {
  const next = Math.max(
    1,
    anchors.findIndex(([years]) => years >= age),
  )
  const [from, to] = [anchors[next - 1]!, anchors[next]!]
  const share = (age - from[0]) / (to[0] - from[0])
  const between = (column: 1 | 2) => from[column] + (to[column] - from[column]) * share
  return Math.round((between(1) + between(2) * distance) * 10) / 10
}
