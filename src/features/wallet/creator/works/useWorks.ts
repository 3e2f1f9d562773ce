/*
 * Holds a paged list of works and the choice of income and order that its requests are built from.
 * Each change goes through `choose`, which starts the list over, so rows of two choices don't mix.
 */
import { reactive } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { getCreatorWorkList, PAGE_SIZE } from '../creatorClient'
import { eCreatorIncome, type WorkSort } from '../records'

interface Choice {
  /** An eCreatorIncome */
  workTabType: number
  sort: WorkSort
  /** 0 is descending. */
  sortValue: number
}

/** A creator's works with their income in cash or in coins. */
export function useWorks() {
  const choice = reactive<Choice>({ workTabType: eCreatorIncome.cash, sort: 'today', sortValue: 0 })
  // Stands in while the list has no anchor: "0" until the first change, "" from then on.
  let firstAnchor = '0'

  const list = usePagedList({
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await getCreatorWorkList(choice.sort, choice.sortValue, anchor || firstAnchor, choice.workTabType)
      return page && { items: page.list, anchor: page.anchor }
    },
    needs: USER_AUTH.REGISTED,
  })

  function choose(change: Partial<Choice>) {
    // Must come before the restart, since `load` reads the choice when it is called.
    Object.assign(choice, change)
    firstAnchor = ''
    void list.restart()
  }

  return {
    list,
    choice,
    changeType: (workTabType: number) => choose({ workTabType, sort: 'today', sortValue: 0 }),
    // The same sort again flips 0 to 1 and back; a different one begins at 0.
    onSortChange: (sort: WorkSort) => choose({ sort, sortValue: sort === choice.sort ? 1 - choice.sortValue : 0 }),
  }
}
