export interface Line {
  name: string
  /** A reference is dashed and takes the next colour, a limit is red, and the main line is blue with its points. */
  look: 'reference' | 'limit' | 'main'
  points: { x: number; y: number }[]
}

const STEPS = [1, 2, 5, 10, 20, 50, 100]
const MOST_STEPS = 7

/** Round values at equal distances, from below the least value to above the greatest. */
export function roundTicks(values: number[]) {
  const [least, greatest] = [Math.min(...values), Math.max(...values)]
  const step = STEPS.find((one) => (greatest - least) / one <= MOST_STEPS) ?? Math.ceil(greatest / MOST_STEPS)
  const [first, last] = [Math.floor(least / step), Math.ceil(greatest / step)]
  return Array.from({ length: last - first + 1 }, (_, place) => (first + place) * step)
}
