import { ref } from 'vue'
import { getParamValue } from '@/core/tables/dataMgr'
import type { ParamId } from '@/core/tables/parameters'
import { listOf, text } from '@/kit/check'
import { readStorage, removeStorage, type StoredValues, writeStorage } from '@/kit/io/storage'

/** A storage key that holds a list of texts */
export type NearSearchKey = {
  [Key in keyof StoredValues]: StoredValues[Key] extends string[] ? Key : never
}[keyof StoredValues]

/** The recent searches that the phone keeps under a key, the newest first. A parameter says how many. */
export function useNearSearch(key: NearSearchKey, capacity: ParamId) {
  const read = () => readStorage(key, listOf(text)) ?? []
  const nearSearchList = ref(read())

  async function saveNearSearch(word: string) {
    if (!word.trim()) return
    const most = Math.max(1, await getParamValue(capacity))
    // Another open screen may have changed the stored list.
    const words = [word, ...read().filter((other) => other !== word)].slice(0, most)
    writeStorage(key, words)
    nearSearchList.value = words
  }

  function clearNearSearch() {
    removeStorage(key)
    nearSearchList.value = []
  }

  function refreshNearSearch() {
    nearSearchList.value = read()
  }

  return { nearSearchList, saveNearSearch, clearNearSearch, refreshNearSearch }
}
