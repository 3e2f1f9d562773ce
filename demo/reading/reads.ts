import type { User } from '../account/users.ts'
import { kept } from '../frame/store.ts'

/** How often each thread, answer, diary book or entry has been opened, by its id */
const reads = kept('reads', () => new Map<string, number>())

/** Authors don't count as readers. */
export function noteRead({ id, by }: { id: string; by: string }, reader: User) {
  if (reader.uid !== by) reads().set(id, (reads().get(id) ?? 0) + 1)
}

/** Seeded content begins with reads in proportion to its seeded likes. */
export const readsOf = (id: string, seededLikes: number) => seededLikes * 37 + (reads().get(id) ?? 0)
