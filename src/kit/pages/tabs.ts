import { reactive } from 'vue'

/** The tabs that carry a red dot, counted from 0 */
export const tabDots = reactive(new Set<number>())

export const showTabDot = (index: number) => void tabDots.add(index)

export const hideTabDot = (index: number) => void tabDots.delete(index)
