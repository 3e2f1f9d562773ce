import { ref } from 'vue'

export interface TabBarProps<Tab> {
  list?: Tab[]
  /** The tab that is chosen at first */
  currTab?: number
  tabStyle?: string
}

/** The position of the chosen tab. A tap on the tab that is chosen already is no change. */
export function useChosenTab<Tab>(first: number, onChange: (tab: Tab) => void) {
  const chosen = ref(first)

  function choose(index: number, tab: Tab) {
    if (index === chosen.value) return
    chosen.value = index
    onChange(tab)
  }

  return { chosen, choose }
}
