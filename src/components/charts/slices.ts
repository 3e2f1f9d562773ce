export interface Slice {
  label: string
  value: number
  colour: string
}

const COLOURS = ['#D76367', '#45A7A3', '#FDCC60', '#75D8B2', '#649EED', '#f79a52']

/** The slices of a pie, each labelled with its share; none when the values add up to nothing. */
export function slicesOf(entries: { name: string; value: number }[]): Slice[] {
  const sum = entries.reduce((total, { value }) => total + value, 0)
  if (!(sum > 0)) return []
  return entries.map(({ name, value }, index) => ({
    label: `${name}(${Math.round((value / sum) * 100)}%)`,
    value,
    colour: COLOURS[index % COLOURS.length]!,
  }))
}
