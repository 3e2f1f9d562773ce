import { computed, onMounted, type Ref, ref, watch } from 'vue'
import { isGone } from '@/core/client/gone'
import { type LoadTimes, onLoadTime } from '../loadTimes'
import { useUserLoads } from '../useUserLoads'

export interface ListPage<Item> {
  items: Item[]
  /** What to ask for the next page with; the server sends "0" after the last one. */
  anchor?: string | number
  /** Whether this was the last page. Left out, an empty or short page and the anchor "0" end the list. */
  ended?: boolean
}

export interface PagedListOptions<Item> extends LoadTimes {
  /**
   * Fetches a page; the first has the anchor "" and the number 1. `before` holds the rows of the pages before it, which a
   * refresh gathers while the old ones still show. Nothing, or an error, means that it failed.
   */
  load(anchor: string, page: number, before: Item[]): Promise<ListPage<Item> | null | undefined>
  /**
   * Whoever uses the app may see the rows, so that one who signs in halfway down keeps the place. Any other list begins
   * anew for another user.
   */
  forEverybody?: boolean
  /** A page with fewer rows is the last one. */
  pageSize?: number
  /**
   * For pages that shift when rows come on top meanwhile: a row that the list has already isn't added again. Besides, what
   * the user deletes on any page leaves the list.
   */
  idOf?(item: Item): string
  /** Whether a row that was loaded has no place in the list by now. It is asked again when what it has read changes. */
  isOver?(item: Item): boolean
}

export interface PagedList<Item> {
  /** The rows so far; a screen may change them, and set the list anew to insert or remove some. */
  items: Item[]
  /** The rows that were loaded, but aren't shown any more since they were deleted or are over */
  readonly left: Item[]
  /** loading: a page is on its way; more: another may follow; empty: loaded, and there are no rows. */
  readonly state: 'loading' | 'more' | 'ended' | 'failed' | 'empty'
  /** Loads as many rows anew as there are. They stay until then, so that the reader keeps the place. */
  refresh(): Promise<void>
  /** Loads the first page alone, for a reader who is at the top. The rows stay until it is there. */
  refreshFromTop(): Promise<void>
  /** Drops the rows and loads the first page, for another filter or tab. */
  restart(): Promise<void>
  /** As restart, but the rows stay until the first page is there, or has failed. */
  replace(): Promise<void>
  /** Loads the next page, unless one is on its way or the list has ended; after a failure it repeats the load that failed. */
  more(): Promise<void>
}

function withoutRepeats<Item>(rows: Item[], idOf?: (item: Item) => string) {
  if (!idOf) return rows
  const ids = rows.map(idOf)
  return rows.filter((_, place) => ids.indexOf(ids[place]!) === place)
}

/** A list that grows page by page, to be drawn by KsList or KsScrollList. */
export function usePagedList<Item>(options: PagedListOptions<Item>): PagedList<Item> {
  const { load, forEverybody, pageSize = 1, idOf, isOver, auto = true, needs, everyShow } = options
  const loaded = ref([]) as Ref<Item[]>
  const hasLeft = (item: Item) => Boolean((idOf && isGone(idOf(item))) || isOver?.(item))
  const left = computed(() => loaded.value.filter(hasLeft))
  const items = computed({
    get: () => (left.value.length ? loaded.value.filter((item) => !left.value.includes(item)) : loaded.value),
    set(rows) {
      loaded.value = rows
    },
  })
  const state = ref<'loading' | 'more' | 'ended' | 'failed'>('loading')
  let anchor = ''
  let page = 0
  let latestLoad = 0
  let retry = refresh
  /** The rows, if any, are those of another filter than the one that is loading. */
  let isReplaced = false
  const loads = useUserLoads(options, () => page > 0)

  /** A refresh gathers its rows up to that count before it shows any. */
  async function loadPage(fromAnchor: string, number: number, renewal?: { rows: Item[]; count: number }) {
    if (loads.isHeld()) return
    const thisLoad = ++latestLoad
    state.value = 'loading'
    const rowsBefore = () => renewal?.rows ?? (number === 1 ? [] : items.value)
    const reply = await loads.run(() => load(fromAnchor, number, rowsBefore()))
    if (thisLoad !== latestLoad) return
    if (!reply) {
      retry = () => loadPage(fromAnchor, number, renewal)
      state.value = 'failed'
      if (isReplaced) items.value = []
      return
    }
    isReplaced = false
    const rows = withoutRepeats([...rowsBefore(), ...reply.items], idOf)
    const nextAnchor = String(reply.anchor ?? '')
    const hasEnded = reply.ended ?? (reply.items.length < pageSize || nextAnchor === '0')
    // A feed that never ends repeats its rows once there are fewer than before.
    const hasGrown = rows.length > rowsBefore().length
    if (renewal && hasGrown && !hasEnded && rows.length < renewal.count)
      return loadPage(nextAnchor, number + 1, { ...renewal, rows })
    items.value = rows
    anchor = nextAnchor
    page = number
    state.value = hasEnded ? 'ended' : 'more'
  }

  function refresh() {
    return loadPage('', 1, { rows: [], count: items.value.length })
  }

  function refreshFromTop() {
    return loadPage('', 1)
  }

  function restart() {
    if (!loads.isHeld()) items.value = []
    return refreshFromTop()
  }

  function replace() {
    isReplaced = true
    return refreshFromTop()
  }

  async function more() {
    if (state.value === 'failed') await retry()
    else if (state.value === 'more') await loadPage(anchor, page + 1)
  }

  if (needs !== undefined || everyShow) onLoadTime(restart, refresh, options, () => state.value === 'failed')
  else if (auto) onMounted(refresh)
  // A lost session may have failed a list that is the same for the next user.
  if (needs === undefined) loads.onAnotherUser(() => (forEverybody ? state.value === 'failed' && more() : restart()))
  // The screen removed the last row that it had, but there are more.
  watch(
    () => items.value.length,
    (length) => length || isReplaced || more(),
  )

  return {
    get items() {
      return items.value
    },
    set items(rows) {
      items.value = rows
    },
    get left() {
      return left.value
    },
    get state() {
      const isLoaded = state.value === 'more' || state.value === 'ended'
      return isLoaded && !items.value.length ? 'empty' : state.value
    },
    refresh,
    refreshFromTop,
    restart,
    replace,
    more,
  }
}
