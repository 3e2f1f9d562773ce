import { computed, readonly, ref, shallowRef } from 'vue'
import { getRandomHotSearch } from '@/components/bars/search-entry/hotWords'
import { useNearSearch } from '@/components/inputs/near-search/useNearSearch'
import { ParamEnum } from '@/core/tables/parameters'
import { useRecord } from '@/core/use/useRecord'
import { hasHotWords, type SearchEntry } from '../entries'
import { useSuggestions } from './useSuggestions'

/** A search that follows the one before, run or dropped, within so many ms is dropped. */
const REPEAT = 500

/** One search. The same word searched again is another one. */
export interface SearchRun {
  word: string
  startedAt: number
}

/** The text in the box, the words that are offered for it, and the search that it has started. */
export function useSearchBox(entry: SearchEntry, hideKeyboard: () => void) {
  const inputValue = ref('')
  /** Nothing before the first search */
  const run = shallowRef<SearchRun>()
  const recent = useNearSearch(entry.cacheKey, ParamEnum.SEARCH_HISTORY_MAX_COUNT)
  const { recommendSearch, suggestFor, clearRecommendSearch } = useSuggestions(entry.hotSearchType)
  /** It stands in the empty box, and is searched for in place of nothing. */
  const curHotSearch = useRecord(() => getRandomHotSearch(entry.hotSearchType), { auto: hasHotWords(entry) })
  /** Whether words for the box stand in place of what was there before, be that results or the start */
  const isOffering = computed(() => recommendSearch.value.length > 0 || (run.value !== undefined && !inputValue.value))
  let lastCall = 0

  function changedSearchText(text: string) {
    inputValue.value = text
    if (text) return void suggestFor(text)
    clearRecommendSearch()
    recent.refreshNearSearch()
  }

  /** Leads back from the offered words; false when there are none. */
  function closeOffer() {
    if (!isOffering.value) return false
    hideKeyboard()
    clearRecommendSearch()
    if (run.value) inputValue.value = run.value.word
    return true
  }

  function search(word = inputValue.value || curHotSearch.value || '') {
    const isRepeat = Date.now() - lastCall < REPEAT
    lastCall = Date.now()
    if (isRepeat) return
    hideKeyboard()
    clearRecommendSearch()
    inputValue.value = word
    if (word) run.value = { word, startedAt: lastCall }
  }

  /** A suggestion is kept even when its search fails. */
  function onClickRecommendSearch(word: string) {
    void recent.saveNearSearch(word)
    search(word)
  }

  return {
    ...recent,
    inputValue: readonly(inputValue),
    run: readonly(run),
    curHotSearch,
    recommendSearch,
    isOffering,
    changedSearchText,
    closeOffer,
    search,
    onClickRecommendSearch,
  }
}
