import { ref } from 'vue'
import { tryToLoad } from '@/core/use/tryToLoad'
import { MISSING, useRecord } from '@/core/use/useRecord'
import type { ToolSearchItem } from './records'

const SHORTEST_SEARCH = 2

/** A search while the user types. `search` answers MISSING for a text that the server knows nothing about. */
export function useLiveSearch(search: (text: string) => Promise<ToolSearchItem[] | typeof MISSING | undefined>) {
  /** What the user has typed */
  const text = ref('')
  /** Missing while the recent searches stand in their place. The last ones stay until there are others. */
  const hits = useRecord(async () => {
    const words = text.value
    if (words.length < SHORTEST_SEARCH) return MISSING
    const found = await tryToLoad(() => search(words))
    if (!found && words === text.value) hits.value = undefined
    return found
  })

  function showHits(typed: string) {
    text.value = typed
    return hits.refresh()
  }

  /** The hit of that very name; the field and the hits stay as they are. */
  async function findByName(name: string) {
    const found = await search(name)
    if (found && found !== MISSING) return found.find((hit) => hit.name?.trim() === name.trim())
  }

  return { text, hits, showHits, findByName, clear: () => void showHits('') }
}
