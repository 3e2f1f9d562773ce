/*
 * Holds the state of the categories page: the list of primaries and the wanted id give the current
 * category, and a change of its id loads the tiles.
 */
import { computed, ref, watch } from 'vue'
import { userInfo } from '@/core/session/userInfo'
import { useRecord } from '@/core/use/useRecord'
import { queryPrimary } from '../data/categories'
import { shopMainType } from '../enums'
import { loadTiles, shownCategories } from './categories'

/** The primary categories, asked for at each show, and the tiles of the chosen one. An unknown id chooses the first. */
export function useCategories(firstId?: string) {
  const primaries = useRecord(loadPrimaries, { everyShow: true })

  const wantedId = ref(firstId)
  const current = computed(
    () => primaries.value?.find(({ id }) => String(id) === wantedId.value) ?? primaries.value?.[0],
  )

  const tiles = useRecord(async () => current.value && loadTiles(current.value.id), { auto: false })
  // Watching the id rather than the object keeps the tiles when a new show brings the same
  // category in a fresh list.
  watch(() => current.value?.id, tiles.restart)

  function choose(id: number) {
    // Choosing the same id doesn't trigger the watcher, so a retry must be started here.
    if (id === current.value?.id && tiles.state === 'failed') void tiles.refresh()
    wantedId.value = String(id)
  }

  return { primaries, current, tiles, choose }
}

async function loadPrimaries() {
  const categories = await queryPrimary()
  if (!categories) return
  return [...(userInfo.isIosReview ? [] : [shopMainType[1]]), ...shownCategories(categories)]
}
