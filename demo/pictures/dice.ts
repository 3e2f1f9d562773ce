/** Chance that always falls the same way for the same name. */
export interface Dice {
  /** From 0 up to, not including, 1. */
  roll(): number
  /**
   * The list must not be empty, or the result is undefined in spite of its type.
   */
  pick<const T>(list: readonly T[]): T
  some<const T>(list: readonly T[], count: number): T[]
  between(low: number, high: number): number
}

export function dice(name: string): Dice {
  const roll = numbers(seed(name))
  // This discarded roll is part of the sequence; without it the pictures of existing names would
  // change.
  roll()
  return {
    roll,
    pick: (list) => list[Math.floor(roll() * list.length)]!,
    some(list, count) {
      // Draws from a copy, so the caller's list stays whole and no entry comes twice.
      const rest = [...list]
      const draw = () => rest.splice(Math.floor(roll() * rest.length), 1)[0]!
      return Array.from({ length: Math.min(count, rest.length) }, draw)
    },
    between: (low, high) => Math.round(low + (high - low) * roll()),
  }
}

function seed(name: string) {
  let hash = 2166136261
  for (const letter of name) hash = Math.imul(hash ^ letter.codePointAt(0)!, 16777619)
  return hash
}

function numbers(state: number) {
  return () => {
    // Keeps the state within 32 bits.
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    // The shift makes the number unsigned, so dividing by 2 to the 32nd stays below 1, as `pick`
    // needs.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}
