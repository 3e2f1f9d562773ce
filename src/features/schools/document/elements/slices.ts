export interface Slice {
  label: string
  value: number
}

/** The slices of a pie, each labelled with its share; none when the values add up to nothing. */
export function slicesOf(entries: { name: string; value: number }[]): Slice[] {
  const sum = entries.reduce((total, { value }) => total + value, 0)
  if (!(sum > 0)) return []
  return entries.map(({ name, value }) => ({
    label: `${name}(${Math.round((value / sum) * 100)}%)`,
    value,
  }))
}
