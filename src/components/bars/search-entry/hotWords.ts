import { requestBody } from '@/core/client/requests'
import { randomNum } from '@/core/format/numbers'

let currentWord = ''

/** A word that many search for, another one than the last time where there is a choice. */
export async function getRandomHotSearch(type: number, canWait = false): Promise<string> {
  const body = await requestBody('searchHotList', { type }, { canWait })
  if (!body) return ''
  const words = body.hot_search_list
  const others = words.filter((word) => word !== currentWord)
  currentWord = others[randomNum(0, others.length - 1)] ?? words[0] ?? ''
  return currentWord
}
