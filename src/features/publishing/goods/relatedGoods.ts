import { requestBody } from '@/core/client/requests'
import { build_dfa_tree, dfa_parse_keywords } from '@/core/content/blocks/dfaLinker'
import type { GoodsInfo } from '../records'

// Each of these answers nothing when it fails.

export const goodsOfApp = async (appid: string) => (await requestBody('cmdAppOrAppItem', { appid }))?.list

export const goodsInCategory = async (sub_cat: number) =>
  (await requestBody('getShopSecondaryGoodsList', { sub_cat }))?.list

export const searchGoods = async (search_word: string) =>
  (await requestBody('shopSearchRecommendList', { search_word }))?.list

/** The goods whose keywords stand in the text, in the order of the text. */
export async function goodsInText(text: string): Promise<GoodsInfo[] | undefined> {
  const list = (await requestBody('getShopKeyWordList', {}))?.list
  if (!list) return undefined
  const found = dfa_parse_keywords(build_dfa_tree(list.flatMap(({ key_words }) => key_words)), text)
  const ids = [...found].flatMap((word) => list.filter(({ key_words }) => key_words.includes(word)).map(({ id }) => id))
  return ids.length ? loadGoods(ids) : []
}

const loadGoods = async (ids: string[]) =>
  (await requestBody('getShopGoodsListByIds', { id_list: [...new Set(ids)] }))?.list

/** Not used yet. The goods as they were given, or none of them when the server can't tell of them. */
export async function checkShopItems<Goods extends { id?: string; item_id?: string }>(goods: Goods[]) {
  const ids = goods.map(({ id, item_id = '' }) => id || item_id)
  return (await loadGoods(ids)) ? goods : []
}
