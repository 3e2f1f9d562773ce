// Reference curves, made from figures at a few ages; the ages between lie on straight lines.

type HeightAnchor = readonly [years: number, median: number, spread: number]
type WeightAnchor = readonly [years: number, third: number, median: number, ninetySeventh: number]

const AGES = ['出生', '3月', '6月', '9月', ...years(1, 18)]

function years(first: number, last: number) {
  return Array.from({ length: last - first + 1 }, (_, place) => `${first + place}岁`)
}

/** How many spreads a percentile lies from the middle */
const PERCENTILES = { '3rd': -1.88, '10th': -1.28, '25th': -0.67, '50th': 0, '75th': 0.67, '90th': 1.28, '97th': 1.88 }

/** In cm */
const boysHeight: HeightAnchor[] = [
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
const girlsHeight: HeightAnchor[] = [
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
const boysWeight: WeightAnchor[] = [
  [0, 2.6, 3.3, 4.1],
  [0.25, 5.4, 6.7, 8.2],
  [0.5, 6.8, 8.4, 10.3],
  [1, 8.2, 10.1, 12.3],
  [3, 11.9, 14.7, 18.1],
  [6, 16.8, 21.3, 27.6],
  [8, 20.3, 27.3, 38.5],
  [10, 23.9, 33.7, 50],
  [12, 29.1, 42.5, 63],
  [14, 37.4, 53.4, 77.2],
  [16, 44.3, 59.4, 82],
  [18, 47, 61.4, 83],
]
const girlsWeight: WeightAnchor[] = [
  [0, 2.5, 3.2, 4],
  [0.25, 4.9, 6.1, 7.6],
  [0.5, 6.3, 7.8, 9.6],
  [1, 7.7, 9.4, 11.6],
  [3, 11.5, 14.1, 17.6],
  [6, 16.1, 20.4, 26.3],
  [8, 19.2, 25.3, 34.2],
  [10, 23, 31.8, 46],
  [12, 29.3, 40.8, 59.6],
  [14, 36.4, 47.8, 65.4],
  [16, 40, 50.8, 66.7],
  [18, 40.7, 51.4, 66.9],
]

/** The value at an age in years, so many spreads from the middle */
type Model = (age: number, distance: number) => number

const heights =
  (anchors: HeightAnchor[]): Model =>
  (age, distance) => {
    const between = around(anchors, age)
    return toTenths(between(1) + between(2) * distance)
  }

/** Weights lean upwards: the upper curves lie further apart than the lower ones. */
const weights =
  (anchors: WeightAnchor[]): Model =>
  (age, distance) => {
    const between = around(anchors, age)
    const [median, outer] = [between(2), between(distance < 0 ? 1 : 3)]
    return toTenths(median * (outer / median) ** (Math.abs(distance) / PERCENTILES['97th']))
  }

const toTenths = (value: number) => Math.round(value * 10) / 10

export const girlsGrowth = { height: heights(girlsHeight), weight: weights(girlsWeight) }

export const growthCurves = {
  fam_boy_shengao: curves(heights(boysHeight)),
  fam_girl_shengao: curves(girlsGrowth.height),
  fam_boy_tizhong: curves(weights(boysWeight)),
  fam_girl_tizhong: curves(girlsGrowth.weight),
}

/** One row for each percentile, one column for each age. */
function curves(valueAt: Model) {
  return Object.entries(PERCENTILES).map(([LineName, distance], place) => ({
    Id: place + 1,
    LineName,
    ...Object.fromEntries(AGES.map((age) => [age, valueAt(yearsOf(age), distance)])),
  }))
}

function yearsOf(age: string) {
  const number = Number.parseInt(age, 10) || 0
  return age.endsWith('月') ? number / 12 : number
}

/** Reads a column of the anchors at an age between two of them. */
function around(anchors: (HeightAnchor | WeightAnchor)[], age: number) {
  const next = Math.max(
    1,
    anchors.findIndex(([years]) => years >= age),
  )
  const [from, to] = [anchors[next - 1]!, anchors[next]!]
  const share = (age - from[0]) / (to[0] - from[0])
  return (column: number) => from[column]! + (to[column]! - from[column]!) * share
}
