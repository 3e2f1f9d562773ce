import type { GrowthKind } from '../commands'
import { KINDS } from '../kinds'
import { type Curve, type Point, percentileOf, type Reference, valueAt } from './reference'

/** The percentiles at which the next verdict begins */
const BANDS = [3, 25, 75, 97]

/** The id of the text that judges a record. The inherited lines decide first; a value on a curve is not above it. */
export function verdictOf(kind: GrowthKind, { ages, curves }: Reference, [low, high]: Curve[], { age, value }: Point) {
  const at = (curve: Curve) => valueAt(ages, curve, age)
  if (low && high && ages.some((column) => column > age)) {
    if (value <= at(low)) return 'b_low'
    if (value >= at(high)) return 'b_high'
  }

  const [below] = curves.filter((curve) => at(curve) < value).sort((a, b) => at(b) - at(a))
  const percentile = below ? percentileOf(below) : 0
  if (Number.isNaN(percentile)) return undefined
  return KINDS[kind].verdicts[BANDS.filter((band) => percentile >= band).length]
}
