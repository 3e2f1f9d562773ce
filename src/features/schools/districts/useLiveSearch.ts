import { ref, shallowRef } from 'vue'
import { tryToLoad } from '@/core/use/tryToLoad'
import type { ToolSearchItem } from './records'

const SHORTEST_SEARCH = 2

/** A search while the user types. `search` answers null when the server refuses it. */
export function useLiveSearch(search: (text: string) => Promise<ToolSearchItem[] | null>) {
  /** What the user has typed */
  const text = ref('')
  /** Null while the recent searches stand in their place */
  const hits = shallowRef<ToolSearchItem[] | null>(null)
  let searched = ''

  /** Answers nothing when the server didn't, or when another text has been searched meanwhile. */
  async function find(words: string) {
    searched = words
    if (words.length < SHORTEST_SEARCH) return null
    const found = await tryToLoad(() => search(words))
    return searched === words ? found : undefined
  }

  async function showHits(typed: string) {
    text.value = typed
    const found = await find(typed)
    if (found !== undefined) hits.value = found
  }

  /** The hit of that very name; the field and the hits stay as they are. */
  async function findByName(name: string) {
    const found = await find(name)
    return found?.find((hit) => hit.name?.trim() === name.trim())
  }

  return { text, hits, showHits, findByName, clear: () => void showHits('') }
}
