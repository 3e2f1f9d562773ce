import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'

/** Words that hold the typed text. A reply counts only while nothing was typed or searched after it was asked for. */
export function useSuggestions(type: number) {
  const recommendSearch = ref<string[]>([])
  let latest = 0

  async function suggestFor(keyword: string) {
    const thisOne = ++latest
    const body = await requestBody('searchRecommendList', { keyword, type })
    if (thisOne === latest) recommendSearch.value = body?.search_word_list ?? []
  }

  function clearRecommendSearch() {
    latest++
    recommendSearch.value = []
  }

  return { recommendSearch, suggestFor, clearRecommendSearch }
}
