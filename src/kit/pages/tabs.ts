import { reactive } from 'vue'

const style = {
  color: 'var(--idle)',
  selectedColor: 'var(--blue)',
  backgroundColor: 'var(--bar)',
  /** The colour of the line above the bar, drawn at 8 % */
  borderStyle: 'black',
}

export const tabBar = reactive({ style, dots: new Set<number>() })

export function setTabStyle(changes: Partial<typeof style>) {
  Object.assign(tabBar.style, changes)
}

/** The red dot on a tab, counted from 0 */
export const showTabDot = (index: number) => void tabBar.dots.add(index)

export const hideTabDot = (index: number) => void tabBar.dots.delete(index)
