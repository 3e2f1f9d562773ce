import { SEX } from '@/core/user/children'
import type { ParentHeights } from '../commands'
import { type Curve, percentileOf, type Reference } from '../curves/reference'

/** The least and the most adult height in cm */
export type HeightRange = [low: number, high: number]

/** Nothing until the heights of both parents are known. */
export function inheritedRange(parents: ParentHeights | undefined, sex: number): HeightRange | undefined {
  const [father, mother] = [Number(parents?.papa_height), Number(parents?.mama_height)]
  if (!father || !mother) return undefined
  const [centre, spread] = sex === SEX.boy ? [(father + mother + 13) / 2, 7.5] : [(father - 13 + mother) / 2, 6]
  return [centre - spread, centre + spread]
}

export const writeRange = (range: HeightRange) => range.map((bound) => `${bound.toFixed(1)}CM`).join('~')

/** The middle curve, stretched to end at each bound of the range. */
export function inheritedLines({ curves }: Reference, range?: HeightRange): Curve[] {
  const middle = curves.find((curve) => percentileOf(curve) === 50)?.values
  if (!range || !middle) return []
  const endingAt = (height: number) => middle.map((value) => (value * height) / middle.at(-1)!)
  return [
    { name: '最底', values: endingAt(range[0]) },
    { name: '最高', values: endingAt(range[1]) },
  ]
}
