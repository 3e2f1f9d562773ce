import { randomNum } from '@/core/format/numbers'
import { checkRsp, command, sendRequest } from '@/core/server/client'

let currentWord = ''

/** A word that many search for, another one than the last time where there is a choice. */
export async function getRandomHotSearch(type: number): Promise<string> {
  const { data } = await sendRequest<{ hot_search_list: string[] }>(command.searchHotList, { type })
  if (!checkRsp(data)) return ''
  const words = data.body.hot_search_list
  const others = words.filter((word) => word !== currentWord)
  currentWord = others[randomNum(0, others.length - 1)] ?? words[0] ?? ''
  return currentWord
}
