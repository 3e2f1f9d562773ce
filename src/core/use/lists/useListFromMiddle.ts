import { computed, reactive, ref } from 'vue'
import { tryToLoad } from '../tryToLoad'
import { type PagedListOptions, usePagedList } from './usePagedList'

/**
 * A paged list whose first page may be one from the middle, and which then grows upwards too. The server numbers its
 * pages from 0, and answers each with the number of the next as its anchor.
 */
export function useListFromMiddle<Item>({ load, ...options }: PagedListOptions<Item>) {
  const pageBefore = ref(-1)
  const state = ref<'more' | 'loading' | 'failed'>('more')
  let starts = 0

  /** An earlier page has the place 0 for `load`, to which the place 1 means the page that the list opens with. */
  const loadEarlier = (page: number) => tryToLoad(() => load(String(page), 0, []))

  // The page before the first one comes with it, so that its first row has something above it.
  async function loadStart() {
    const start = ++starts
    pageBefore.value = -1
    const first = await load('', 1, [])
    if (!first) return
    const number = Number(first.anchor) - 2
    const before = number >= 0 ? await loadEarlier(number) : undefined
    if (start !== starts) return
    pageBefore.value = before ? number - 1 : number
    state.value = 'more'
    const ended = first.items.length < (options.pageSize ?? 1)
    return { ...first, ended, items: [...(before?.items ?? []), ...first.items] }
  }

  const list = usePagedList({
    ...options,
    load: (anchor, page, before) => (page === 1 ? loadStart() : load(anchor, page, before)),
  })

  async function more() {
    if (pageBefore.value < 0 || state.value === 'loading') return
    const start = starts
    state.value = 'loading'
    const page = await loadEarlier(pageBefore.value)
    if (start !== starts) return
    state.value = page ? 'more' : 'failed'
    if (!page) return
    list.items = [...page.items, ...list.items]
    pageBefore.value -= 1
  }

  return { list, earlier: reactive({ state: computed(() => (pageBefore.value >= 0 ? state.value : 'ended')), more }) }
}

export type EarlierPages = ReturnType<typeof useListFromMiddle>['earlier']
