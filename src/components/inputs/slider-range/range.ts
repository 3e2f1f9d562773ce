import { error } from '@/core/base/logger'

export type Range = [lower: number, upper: number]

/** Whole steps from `min` on; the last mark or value may end short of `max`. */
export interface Scale {
  min: number
  max: number
  step: number
}

export interface Mark {
  key: string
  value: number
}

/**
 * The range that a request leads to: on whole steps, within the scale, its ends at least one step apart. An end that
 * comes down on the other pushes it on. Nothing when the range must stay as it is.
 */
export function moveRange([lowest, highest]: unknown[], now: Range, { min, max, step }: Scale): Range | undefined {
  if (step >= max - min) {
    error('Invalid slider step or slider range')
    return
  }
  const toStep = (value: unknown, other: number) =>
    typeof value === 'number' && !Number.isNaN(value) ? Math.round((value - min) / step) * step + min : other
  let [lower, upper] = [toStep(lowest, now[0]), toStep(highest, now[1])]
  if (lower === now[0] && upper === now[1]) return

  lower = Math.max(lower, min)
  upper = Math.min(upper, max)
  if (lower >= upper) {
    if (lower === now[0]) lower -= step
    else upper += step
  }
  return lower >= min && upper <= max && lower < upper ? [lower, upper] : undefined
}

/** The marks along the scale: those given, or one every `spacing` and at both ends. */
export function marksOf({ min, max }: Scale, spacing: number, given: Mark[]): Mark[] {
  if (!spacing && given.length) return given
  if (min < 0 || max - min < spacing) return []
  const values = [min]
  if (spacing > 0) for (let value = min + spacing; value < max; value += spacing) values.push(value)
  return [...values, max].map((value) => ({ key: '', value }))
}
