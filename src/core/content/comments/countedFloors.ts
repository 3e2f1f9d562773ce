import { shallowReactive } from 'vue'

const counts = shallowReactive(new Map<string, number>())

/** A thread's own page has counted the floors under it. */
export const noteFloors = (threadId: string, count: number) => void counts.set(threadId, count)

/**
 * How many comments the card of a thread shows. Lists keep their rows, so a card is behind once the reader has commented;
 * a list that was loaded since may know of more. It is reactive.
 */
export const floorCount = (threadId: string, loaded = 0) => Math.max(loaded, counts.get(threadId) ?? 0)
